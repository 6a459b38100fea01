/*
 * Lets a sideways pan move the deck, then settles it on a whole slide. The pan writes `position`
 * directly on the UI thread; on release it picks the next slide, stores it in `destination` and
 * hands it to `onSelect` on the React side.
 */
import { usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { clamp } from '@/lib/clamp';
import { preventFling } from '@/platform/input/dragFling';
import { tap } from '@/ui/tokens/haptics';
import { RELEASE, SETTLE } from '../../viewer/reportPresentationMotion';
import type { CarouselValues } from './carouselValues';

type Inputs = { enabled: boolean; count: number; onSelect: (position: number) => void };

/** How far past its ends the deck can be pulled, in strides. */
const OVERPULL = 0.15;

/** A sideways swipe moves from slide to slide. */
export function useBrowseGesture(values: CarouselValues, { enabled, count, onSelect }: Inputs) {
  const { position, destination, stride, dragged } = values;
  const dragStart = useSharedValue(0);
  const settle = useStableCallback((next: number, moved: boolean) => {
    if (moved) tap();
    onSelect(next);
  });

  return usePanGesture({
    enabled,
    activeOffsetX: [-10, 10],
    failOffsetY: [-12, 12],
    // Every touch starts clean here; a pan that activates sets the flag again.
    onBegin: () => {
      dragged.set(false);
    },
    onActivate: () => {
      scheduleOnRN(preventFling);
      dragged.set(true);
      // Stops a running spring first, so that it can't fight the finger, and the drag starts from
      // where the cards are now.
      cancelAnimation(position);
      dragStart.set(position.get());
    },
    // Dividing by the stride turns points into slides. With a stride of 240, dragging 120 to the
    // left from 2 gives 2.5.
    onUpdate: ({ translationX }) => {
      position.set(
        clamp(dragStart.get() - translationX / stride.get(), -OVERPULL, count - 1 + OVERPULL),
      );
    },
    onDeactivate: ({ velocityX, canceled }) => {
      if (canceled) {
        position.set(withSpring(destination.get(), SETTLE));
        return;
      }
      const velocity = -velocityX / stride.get();
      // Speed counts towards the choice: at 2.3 with two slides per second, 2.3 + 0.3 rounds to 3,
      // while a slow release returns to 2.
      const next = clamp(Math.round(position.get() + 0.15 * velocity), 0, count - 1);
      // Must come before `destination` is overwritten, or `moved` would always be false.
      scheduleOnRN(settle, next, next !== destination.get());
      destination.set(next);
      position.set(withSpring(next, { ...RELEASE, velocity }));
    },
  });
}
