/*
 * Ties a downward pan to the editor's transition, where a `progress` of 0 means the viewer. The
 * pan moves `progress` with the finger, and the release chooses where it settles; only a settle at
 * 0 calls `onDismiss`.
 */
import { useWindowDimensions } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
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
} from '../../viewer/reportPresentationMotion';
import type { CarouselValues } from './carouselValues';

type Inputs = { enabled: boolean; transition: EditorTransition; onDismiss: () => void };

/** A downward drag leaves the editor for the viewer. */
export function useDismissGesture(
  { dragged }: CarouselValues,
  { enabled, transition, onDismiss }: Inputs,
) {
  const { progress, destination } = transition;
  const distance = editorDragDistance(useWindowDimensions().height);
  const dragStart = useSharedValue(1);
  const dismiss = useStableCallback(onDismiss);

  return usePanGesture({
    enabled,
    activeOffsetY: 10,
    failOffsetX: [-12, 12],
    onActivate: () => {
      scheduleOnRN(preventFling);
      dragged.set(true);
      // Catches a transition that is still running, so the drag goes on from its present progress
      // without a jump.
      cancelAnimation(progress);
      dragStart.set(progress.get());
    },
    onUpdate: ({ translationY }) => {
      progress.set(editorDragProgress(dragStart.get(), translationY, distance));
    },
    onDeactivate: ({ velocityY, canceled }) => {
      // A cancelled pan chooses nothing and returns to the destination that held before it.
      if (canceled) {
        progress.set(withSpring(destination.get(), SETTLE));
        return;
      }
      const target = editorDragDestination(progress.get(), velocityY, distance, true);
      destination.set(target);
      // Dividing by `distance` turns points per second into progress per second. The sign flips
      // because moving down lowers progress: 600 points per second over a distance of 300 is -2.
      progress.set(withSpring(target, { ...RELEASE, velocity: -velocityY / distance }));
      // Called at release, without waiting for the spring to end.
      if (target === 0) scheduleOnRN(dismiss);
    },
  });
}
