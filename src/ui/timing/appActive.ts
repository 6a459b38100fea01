import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { onUnclearOutcome } from '@/api/unclearOutcome';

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

/** Calls `reload` whenever the screen may be out of date: on each return to the app, and after an unclear outcome. */
export function onReloadDue(reload: () => void) {
  const stops = [onAppActiveChange((active) => active && reload()), onUnclearOutcome(reload)];
  return () => stops.forEach((stop) => stop());
}

/** The same for a mounted screen. A failure leaves what is on it. */
export function useForegroundReload(reload: () => Promise<unknown>) {
  const onDue = useEffectEvent(() => void reload().catch(() => {}));
  useEffect(() => onReloadDue(() => onDue()), []);
}
