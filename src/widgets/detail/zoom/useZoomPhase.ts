/*
 * Runs the zoom from opening to the final `onClosed`. The phase lives in a store that callbacks
 * read at once, and its rendered value drives one effect that starts the step belonging to that
 * phase. Opening goes on to arrived and, once the page is ready, to open; a close request jumps to
 * closing, then landed and faded follow.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Dimensions } from 'react-native';
import { Easing, useReducedMotion, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { createStore } from '@/lib/state/store';
import { tap } from '@/ui/tokens/haptics';
import { afterFrames } from '../afterFrames';
import type { WidgetDetailTarget } from '../detailStore';
import {
  canStartDetailSourceHandoff,
  DETAIL_CONTENT_HANDOFF_MS,
  DETAIL_SOURCE_HANDOFF_MS,
  DETAIL_SOURCE_SETTLE_MS,
  detailOpenDurationMs,
} from '../motion/zoomFrames';
import { zoomIn, zoomOut, type ZoomMotion } from './zoomMotion';

/** "arrived": at full size, waiting for the page. "landed": back on the card. "faded": gone from it. */
type Phase = 'opening' | 'arrived' | 'open' | 'closing' | 'landed' | 'faded';

const CLOSING: readonly Phase[] = ['closing', 'landed', 'faded'];

type Callbacks = { onOpened: () => void; onCloseStarted: () => void; onClosed: () => void };

/** The zoom's timeline for one target. Each phase's effect leads to the next, and is cancelled by a close. */
export function useZoomPhase(target: WidgetDetailTarget, motion: ZoomMotion, callbacks: Callbacks) {
  const reducedMotion = useReducedMotion();
  const [store] = useState(() => createStore<Phase>('opening'));
  const phase = store.useValue();
  const [pageReady, setPageReady] = useState(false);
  const contentHandoffMs = reducedMotion ? 0 : DETAIL_CONTENT_HANDOFF_MS;
  // An arrival reported after a close has begun is ignored, so it can't pull the phase back.
  const arrive = useStableCallback(() => store.get() === 'opening' && store.set('arrived'));
  const land = useStableCallback(() => store.set('landed'));
  const fade = useStableCallback(() => store.set('faded'));

  // An effect event sees the latest props and callbacks without making them dependencies that
  // would restart a step.
  const runPhase = useEffectEvent((): (() => void) | undefined => {
    const { position, size, handoff } = motion;
    let cancelFrames = () => {};
    let timer: ReturnType<typeof setTimeout> | undefined;

    function open() {
      // A close may have changed the store before the effect's cleanup could clear this timer.
      if (store.get() !== 'arrived') return;
      store.set('open');
      callbacks.onOpened();
    }

    function fadeOut() {
      // Checks again on each frame until both values have reached 0, so the card's cross-fade
      // doesn't start while the frame is still moving.
      if (!canStartDetailSourceHandoff(position.get(), size.get())) {
        cancelFrames = afterFrames(1, fadeOut);
        return;
      }
      const timing = {
        duration: reducedMotion ? 0 : DETAIL_SOURCE_HANDOFF_MS,
        easing: Easing.linear,
      };
      handoff.set(
        withTiming(1, timing, (finished) => {
          if (finished) scheduleOnRN(fade);
        }),
      );
    }

    function finish() {
      cancelFrames = afterFrames(2, callbacks.onClosed);
    }

    if (phase === 'opening') {
      // A card at y 400 in a window 800 high is halfway, which gives 640 ms. The blend is clamped,
      // so a card further off than the window's height gets 720.
      const duration = detailOpenDurationMs(target.frame, Dimensions.get('window'));
      cancelFrames = afterFrames(
        1,
        () => store.get() === 'opening' && zoomIn(motion, duration, reducedMotion, arrive),
      );
    }
    // The wait covers the cross-fade from the card's image; without an image there is nothing to
    // wait for.
    if (phase === 'arrived' && pageReady)
      timer = setTimeout(open, target.snapshotUri ? contentHandoffMs : 0);
    if (phase === 'landed') cancelFrames = afterFrames(1, fadeOut);
    if (phase === 'faded') timer = setTimeout(finish, reducedMotion ? 0 : DETAIL_SOURCE_SETTLE_MS);
    return () => {
      cancelFrames();
      clearTimeout(timer);
    };
  });
  // The effect depends on this instead of `pageReady`, because a page that gets ready during the
  // opening would otherwise cancel the zoom's pending first frame.
  const canOpen = phase === 'arrived' && pageReady;
  useEffect(() => runPhase(), [phase, canOpen]);

  const requestClose = useStableCallback(() => {
    if (CLOSING.includes(store.get())) return;
    // Set before the callbacks run, so a second request made from one of them is ignored.
    store.set('closing');
    tap();
    callbacks.onCloseStarted();
    zoomOut(motion, reducedMotion, land);
  });

  function onReady() {
    motion.ready.set(withTiming(1, { duration: contentHandoffMs }));
    setPageReady(true);
  }

  return { interactive: phase === 'open', closing: CLOSING.includes(phase), requestClose, onReady };
}
