import { useEffect, useState } from 'react';
import { Easing, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { createStore } from '@/lib/state/store';
import { tap } from '@/ui/tokens/haptics';
import { afterFrames } from './afterFrames';

export const DETAIL_FADE_IN_MS = 220;
export const DETAIL_FADE_OUT_MS = 170;
/** The longest wait for the page before the entrance starts without it. */
export const DETAIL_READY_WAIT_MS = 800;
const CONTENT_REVEAL_MS = 140;

type Phase = 'waiting' | 'entering' | 'open' | 'closing';

/** The fade's timeline: it waits for the page, enters, and leaves once, from whichever phase it is in. */
export function useFadePhase(callbacks: { onOpened: () => void; onClosed: () => void }) {
  const reducedMotion = useReducedMotion();
  // A store, so that two requests in one tick see each other.
  const [phase] = useState(() => createStore<Phase>('waiting'));
  const [ready, setReady] = useState(false);
  const progress = useSharedValue(0);
  const contentReady = useSharedValue(0);
  const onClosed = useStableCallback(callbacks.onClosed);

  const finishEntrance = useStableCallback(() => {
    if (phase.get() !== 'entering') return;
    phase.set('open');
    callbacks.onOpened();
  });

  const enter = useStableCallback(() => {
    if (phase.get() !== 'waiting') return;
    phase.set('entering');
    const timing = {
      duration: reducedMotion ? 0 : DETAIL_FADE_IN_MS,
      easing: Easing.out(Easing.cubic),
    };
    progress.set(
      withTiming(1, timing, (finished) => {
        if (finished) scheduleOnRN(finishEntrance);
      }),
    );
  });

  const close = useStableCallback(() => {
    if (phase.get() === 'closing') return;
    phase.set('closing');
    tap();
    const timing = {
      duration: reducedMotion ? 0 : DETAIL_FADE_OUT_MS,
      easing: Easing.in(Easing.quad),
    };
    progress.set(
      withTiming(0, timing, (finished) => {
        if (finished) scheduleOnRN(onClosed);
      }),
    );
  });

  function onReady() {
    const atOnce = reducedMotion || phase.get() === 'waiting';
    contentReady.set(atOnce ? 1 : withTiming(1, { duration: CONTENT_REVEAL_MS }));
    setReady(true);
  }

  useEffect(() => {
    const timer = setTimeout(enter, DETAIL_READY_WAIT_MS);
    return () => clearTimeout(timer);
  }, [enter]);

  // Two frames give the page time to paint what it has laid out.
  useEffect(() => (ready ? afterFrames(2, enter) : undefined), [ready, enter]);

  return { phase: phase.useValue(), progress, contentReady, onReady, close };
}
