/*
 * Turns touches on the story into steps, closing and the drag into the editor. A pan and a tap
 * compete, and the first to activate cancels the other. Their handlers run on the UI thread, where
 * they move `transition.progress` directly, and reach the React callbacks through `scheduleOnRN`.
 * On release, the pan either springs to an editor destination or hands the drag to `swipeIntent`.
 */
import { useWindowDimensions } from 'react-native';
import { useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import { cancelAnimation, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { preventFling } from '@/platform/input/dragFling';
import {
  editorDragDestination,
  editorDragDistance,
  editorDragProgress,
  RELEASE,
  SETTLE,
  type EditorTransition,
} from '../viewer/reportPresentationMotion';
import { swipeIntent } from './storyPage';

export type StoryGestureInputs = {
  enabled: boolean;
  /** The hosting screen dismisses itself on a downward drag. */
  nativeDismiss: boolean;
  transition: EditorTransition;
  onTouch: (down: boolean) => void;
  onStep: (step: 1 | -1) => void;
  onClose: () => void;
  onEdit?: () => void;
};

/** Taps left of this share of the width step back. */
const BACK_ZONE = 0.32;

/** Tap or swipe to step, hold to pause, drag down to close and up to edit. */
export function useStoryGestures(inputs: StoryGestureInputs) {
  const { enabled, nativeDismiss } = inputs;
  const { progress, destination } = inputs.transition;
  const { width, height } = useWindowDimensions();
  const distance = editorDragDistance(height);
  const canEdit = inputs.onEdit !== undefined;
  const dragStart = useSharedValue(0);

  const touch = useStableCallback(inputs.onTouch);
  const step = useStableCallback(inputs.onStep);
  const edit = useStableCallback(() => inputs.onEdit?.());
  const swipe = useStableCallback((dx: number, dy: number, velocityY: number) => {
    const intent = swipeIntent(dx, dy, velocityY);
    if (typeof intent === 'number') step(intent);
    if (intent === 'close' && !nativeDismiss) inputs.onClose();
  });

  // With `nativeDismiss`, 10 points downward fail the pan before its 12-point minimum can activate
  // it, which leaves the drag to the host.
  const pan = usePanGesture({
    testID: 'story-pan',
    enabled,
    minDistance: 12,
    failOffsetY: nativeDismiss ? 10 : undefined,
    // Runs when the finger lands, before any movement, so a still hold counts as a touch too.
    // `onFinalize` follows however the gesture ends and releases it.
    onBegin: () => {
      scheduleOnRN(touch, true);
    },
    // The drag may catch a spring midway; starting from its current value avoids a jump.
    onActivate: () => {
      scheduleOnRN(preventFling);
      cancelAnimation(progress);
      dragStart.set(progress.get());
    },
    onUpdate: ({ translationX: dx, translationY: dy }) => {
      if (canEdit && Math.abs(dy) > Math.abs(dx)) {
        progress.set(editorDragProgress(dragStart.get(), dy, distance));
      }
    },
    onDeactivate: ({ translationX: dx, translationY: dy, velocityY, canceled }) => {
      if (canceled) {
        progress.set(withSpring(destination.get(), SETTLE));
      } else if (canEdit && -dy > Math.abs(dx)) {
        const target = editorDragDestination(progress.get(), velocityY, distance);
        destination.set(target);
        // Progress grows upward while `velocityY` is negative upward, hence the sign. Dividing by
        // the distance gives progress per second: -600 over 300 points becomes 2.
        progress.set(withSpring(target, { ...RELEASE, velocity: -velocityY / distance }));
        if (target === 1) scheduleOnRN(edit);
      } else {
        progress.set(withSpring(0, SETTLE));
        scheduleOnRN(swipe, dx, dy, velocityY);
      }
    },
    onFinalize: () => {
      scheduleOnRN(touch, false);
    },
  });

  const tap = useTapGesture({
    testID: 'story-tap',
    enabled,
    maxDuration: 180,
    maxDistance: 10,
    // On a width of 400 the back zone ends at 128. A press longer than 180 ms is no tap, so a hold
    // ends without a step.
    onActivate: ({ x }) => {
      scheduleOnRN(step, x < BACK_ZONE * width ? -1 : 1);
    },
  });

  return useCompetingGestures(pan, tap);
}
