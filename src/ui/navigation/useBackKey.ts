import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../../platform/input/backKey';

/** Takes the back key (Escape in a browser) while `enabled`. */
export function useBackKey(enabled: boolean, onBack: () => void) {
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!enabled) return;
    return onBackKey(() => {
      goBack();
      return true;
    });
  }, [enabled]);
}
