/*
 * Lifts a card after a long press and reorders the deck while the card moves. Activation finds the
 * card under the finger, and each finger move or edge-scroll frame passes through
 * `moveDraggedSlide`, which rewrites the shared `order`. On release the order and the lifted id go
 * to `onDrop`; a cancelled drag has a null id and goes to `onCancel`.
 */
import { usePanGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  useFrameCallback,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { clamp } from '@/lib/clamp';
import { light, tap } from '@/ui/tokens/haptics';
import { SETTLE } from '../../viewer/reportPresentationMotion';
import type { CarouselValues } from './carouselValues';
import { withSlideAt } from './slideOrder';

type Inputs = {
  enabled: boolean;
  width: number;
  onDrop: (order: string[], liftedId: string) => void;
  onCancel: () => void;
};

const RISE = 4;
const EDGE = 44;
const EDGE_MS_PER_SLIDE = 700;

/** Hold a card to lift it and drag it to another place; at an edge the deck scrolls under it. */
export function useReorderGesture(
  values: CarouselValues,
  { enabled, width, onDrop, onCancel }: Inputs,
) {
  const { position, destination, stride, order, lifted, liftX, liftY, dragging, dragged } = values;
  const liftStartX = useSharedValue(0);
  // Starts mid-screen, outside both edge zones.
  const fingerX = useSharedValue(width / 2);
  const passed = useStableCallback(tap);

  // The lifted card's centre, in slides, is `position` plus its offset in strides. At position 2
  // with an offset of 150 and a stride of 240, that is 2.625, so the card takes place 3.
  // `withSlideAt` returns the same array when nothing moves, so comparing references is enough.
  const moveDraggedSlide = () => {
    'worklet';
    const before = order.get();
    const after = withSlideAt(before, lifted.get(), position.get() + liftX.get() / stride.get());
    if (after === before) return;
    order.set(after);
    scheduleOnRN(passed);
  };

  const edgeScrolling = useFrameCallback(({ timeSincePreviousFrame }) => {
    const direction = fingerX.get() < EDGE ? -1 : fingerX.get() > width - EDGE ? 1 : 0;
    // `ended` switches this callback off from the React side, so a frame may still come after the
    // drop; `dragging` stops it.
    if (!dragging.get() || direction === 0) return;
    // A normal 16 ms frame moves about 0.023 slides. The cap of 32 ms keeps a long pause between
    // frames from becoming a leap.
    const travel = Math.min(32, timeSincePreviousFrame ?? 16) / EDGE_MS_PER_SLIDE;
    position.set(clamp(position.get() + direction * travel, 0, order.get().length - 1));
    // A finger resting at the edge sends no updates, yet the deck moves under it, so the place
    // must be worked out here too.
    moveDraggedSlide();
  }, false);

  const began = useStableCallback(() => {
    light();
    edgeScrolling.setActive(true);
  });
  const ended = useStableCallback((dropped: string[], liftedId: string | null) => {
    edgeScrolling.setActive(false);
    if (liftedId === null) return onCancel();
    light();
    onDrop(dropped, liftedId);
  });

  return usePanGesture({
    enabled,
    activateAfterLongPress: 350,
    onActivate: ({ x }) => {
      dragged.set(true);
      dragging.set(true);
      cancelAnimation(position);
      // Example: at position 2, with a width of 390 and a stride of 240, a finger at 340 gives
      // 2.6, so the card at place 3 is lifted and starts one stride right of the centre.
      const under = position.get() + (x - width / 2) / stride.get();
      const place = clamp(Math.round(under), 0, order.get().length - 1);
      liftStartX.set((place - position.get()) * stride.get());
      liftX.set(liftStartX.get());
      liftY.set(-RISE);
      lifted.set(order.get()[place] ?? null);
      fingerX.set(x);
      scheduleOnRN(began);
    },
    onUpdate: ({ x, translationX, translationY }) => {
      liftX.set(liftStartX.get() + translationX);
      liftY.set(translationY - RISE);
      fingerX.set(x);
      moveDraggedSlide();
    },
    onDeactivate: ({ canceled }) => {
      dragging.set(false);
      // Clearing the id before it is read is what tells `ended` that the drag was cancelled.
      if (canceled) lifted.set(null);
      const liftedId = lifted.get();
      scheduleOnRN(ended, order.get(), liftedId);
      if (liftedId === null) return;
      const place = order.get().indexOf(liftedId);
      destination.set(place);
      position.set(withSpring(place, SETTLE));
      liftX.set(withSpring(0, SETTLE));
      liftY.set(
        withSpring(0, SETTLE, (finished) => {
          // `finished` is false when a new lift interrupts this spring, and the id of the newly
          // lifted card must then stay.
          if (finished) lifted.set(null);
        }),
      );
    },
  });
}
