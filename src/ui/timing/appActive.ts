import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const isAppActive = () => AppState.currentState === 'active';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** Whether the app is in the foreground. */
export const useAppActive = () => useSyncExternalStore(subscribe, isAppActive);

/** Calls `listener` when the app leaves the foreground or returns to it, but not for a repeated state. */
export function onAppActiveChange(listener: (active: boolean) => void) {
  let wasActive = isAppActive();
  return subscribe(() => {
    if (isAppActive() === wasActive) return;
    wasActive = !wasActive;
    listener(wasActive);
  });
}

/** Loads again whenever the app returns to the foreground. A failure leaves what is on screen. */
export function useForegroundReload(reload: () => Promise<unknown>) {
  const onReturn = useEffectEvent(() => void reload().catch(() => {}));
  useEffect(() => onAppActiveChange((active) => active && onReturn()), []);
}
