/*
 * Turns touches into movement of `centre`, the layout point in the middle of the view. A drag
 * writes it through the rubber band, a release hands it to `fling`, and `glide` animates it to a
 * given point. Each of these first stops whatever is moving, so that one writer remains. `onRest`
 * reports an end that was reached, not an interruption.
 */
import { useEffect } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { dropClickAfterDrag } from '@/platform/input/clickAfterDrag';
import { preventFling } from '@/platform/input/dragFling';
import type { Hull, Point } from './hull';
import { coast, FRAME_MS, mapOvershoot, overshoot, rub, unrub } from './physics';

const GLIDE = { duration: 420, easing: Easing.out(Easing.cubic) };

type Motion = {
  /** The layout point at the view's centre. */
  centre: SharedValue<Point>;
  /** A fling runs only while this keeps the value it started with. */
  flight: SharedValue<number>;
};

function stop({ centre, flight }: Motion) {
  'worklet';
  // Ends a fling, whose next frame finds a different number; `cancelAnimation` ends a glide.
  flight.set(flight.get() + 1);
  cancelAnimation(centre);
}

function fling(motion: Motion, hull: Hull, speed: Point, onRest: () => void) {
  'worklet';
  stop(motion);
  // Read after `stop`, which has just changed it; an earlier number would end this fling at its
  // first frame.
  const flight = motion.flight.get();
  let state = { centre: motion.centre.get(), speed, resting: false };
  let previous: number | undefined;
  const frame = (now: number) => {
    if (motion.flight.get() !== flight) return;
    state = coast(hull, state, previous === undefined ? FRAME_MS : now - previous);
    previous = now;
    motion.centre.set(state.centre);
    if (state.resting) scheduleOnRN(onRest);
    else requestAnimationFrame(frame);
  };
  requestAnimationFrame(frame);
}

function glide(motion: Motion, to: Point, onRest: () => void) {
  'worklet';
  stop(motion);
  motion.centre.set(
    withTiming(to, GLIDE, (finished) => {
      // False when a touch or another movement cuts the glide short.
      if (finished) scheduleOnRN(onRest);
    }),
  );
}

type Options = {
  centre: SharedValue<Point>;
  hull: Hull;
  onDragStart: () => void;
  onRest: () => void;
};

/** Moves `centre` by drags, flings and glides. Both callbacks must be stable. */
export function useHivePan({ centre, hull, onDragStart, onRest }: Options) {
  const flight = useSharedValue(0);
  /** Where the finger alone would put the centre, before the rubber band. */
  const finger = useSharedValue({ x: 0, y: 0 });
  const motion = { centre, flight };

  // Lists the shared values, not `motion`: that object is new on each render, and the cleanup
  // would then stop a running movement.
  useEffect(() => () => scheduleOnUI(stop, { centre, flight }), [centre, flight]);

  const gesture = usePanGesture({
    minDistance: 8,
    onBegin: () => stop(motion),
    onActivate: () => {
      // Undoes the rubber band, so the first update continues from the position on screen.
      finger.set(mapOvershoot(hull, centre.get(), unrub));
      scheduleOnRN(onDragStart);
      scheduleOnRN(dropClickAfterDrag);
      scheduleOnRN(preventFling);
    },
    onUpdate: ({ changeX, changeY }) => {
      // Subtracted because dragging right brings a point further left to the centre. The sum stays
      // unrubbed, or the resistance would compound with each update.
      const moved = { x: finger.get().x - changeX, y: finger.get().y - changeY };
      finger.set(moved);
      centre.set(mapOvershoot(hull, moved, rub));
    },
    onDeactivate: ({ velocityX, velocityY }) => {
      // Turns points per second into layout distance per frame: 1000 becomes -16.7. Beyond the
      // outline the speed is dropped and `coast` only springs back.
      const perFrame = overshoot(hull, centre.get()) > 0 ? 0 : -FRAME_MS / 1000;
      fling(motion, hull, { x: velocityX * perFrame, y: velocityY * perFrame }, onRest);
    },
    onFinalize: ({ canceled }) => {
      // `onBegin` may have stopped a movement that will now never report its own rest.
      if (canceled) scheduleOnRN(onRest);
    },
  });

  return { gesture, glideTo: ({ x, y }: Point) => scheduleOnUI(glide, motion, { x, y }, onRest) };
}
