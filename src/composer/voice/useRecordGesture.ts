/*
 * Turns a one-finger pan into recording callbacks and the shared values that move the button. The
 * handlers write those values directly and reach the callbacks through `scheduleOnRN`. A touch
 * that activated ends in `onDeactivate`, which chooses between finish and cancel; one that never
 * did is dropped in `onFinalize`. Both end with the button sliding home.
 */
import { usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, clamp, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { CANCEL_DISTANCE, recordingDragOffset } from './recordingDrag';

export type RecordGestureProps = {
  disabled?: boolean;
  /** The finger went down. */
  onStart: () => void;
  /** It lifted. */
  onFinish: () => void;
  /** It lifted after a slide to the left, or the system cancelled the gesture. */
  onCancel: () => void;
  /** The touch was taken away before the gesture activated. */
  onDrop: () => void;
};

/**
 * Clamped, because `x` must not pass 0 to the right of its resting place.
 */
const SLIDE_BACK = { duration: 400, dampingRatio: 0.8, overshootClamping: true };
const FADE_BACK = { duration: 400, dampingRatio: 1 };

/** Hold to record, slide left to cancel. */
export function useRecordGesture(props: RecordGestureProps) {
  const start = useStableCallback(props.onStart);
  const finish = useStableCallback(props.onFinish);
  const cancel = useStableCallback(props.onCancel);
  const drop = useStableCallback(props.onDrop);

  const x = useSharedValue(0);
  const origin = useSharedValue(0);
  // Not set in this hook: the component that uses it has to write the room to the left. At 0 the
  // button stays put, though sliding still cancels.
  const travel = useSharedValue(0);
  const progress = useSharedValue(0);
  const releaseVelocity = useSharedValue(0);
  const held = useSharedValue(false);
  const engaged = useSharedValue(false);

  const gesture = usePanGesture({
    enabled: !props.disabled,
    minDistance: 0,
    maxPointers: 1,
    shouldCancelWhenOutside: false,
    // A press may catch the button while it slides back. Stopping the spring and taking its
    // current `x` as the origin keeps it from jumping.
    onBegin: () => {
      cancelAnimation(x);
      origin.set(clamp(x.get(), -travel.get(), 0));
      held.set(true);
      engaged.set(false);
      progress.set(0);
      releaseVelocity.set(0);
      scheduleOnRN(start);
    },
    onActivate: () => {
      engaged.set(true);
    },
    onUpdate: ({ translationX }) => {
      x.set(recordingDragOffset(translationX, travel.get(), origin.get()));
      // Measured from the finger, not the button: a slide of 38 gives 0.5, and 1 is reached
      // exactly where letting go cancels.
      progress.set(clamp(-translationX / CANCEL_DISTANCE, 0, 1));
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      // Inside the rubber band the button moves slower than the finger.
      const slope =
        recordingDragOffset(translationX + 1, travel.get(), origin.get()) -
        recordingDragOffset(translationX, travel.get(), origin.get());
      // The slope is 1 in the free range and smaller in the band, so the spring starts at the
      // button's speed.
      releaseVelocity.set(velocityX * slope);
      scheduleOnRN(canceled || translationX <= -CANCEL_DISTANCE ? cancel : finish);
    },
    onFinalize: () => {
      held.set(false);
      // Runs after `onDeactivate`, so an activated touch has already scheduled its own callback
      // and its release velocity is set.
      if (!engaged.get()) scheduleOnRN(drop);
      x.set(withSpring(0, { ...SLIDE_BACK, velocity: releaseVelocity.get() }));
      progress.set(withSpring(0, FADE_BACK));
    },
  });

  return { gesture, x, travel, progress, held };
}
