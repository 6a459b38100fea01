import { use, useEffect, useEffectEvent } from 'react';
import { BackKeyContext } from '@/platform/input/backKeyContext';

/** Takes the back key (Escape in a browser) while `enabled`. */
export function useBackKey(enabled: boolean, onBack: () => void) {
  const goBack = useEffectEvent(onBack);
  const onBackKey = use(BackKeyContext);
  useEffect(() => {
    if (!enabled) return;
    return onBackKey(() => {
      goBack();
      return true;
    });
  }, [enabled, onBackKey]);
}
