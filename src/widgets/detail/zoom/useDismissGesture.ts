/*
 * Recognises the swipe or pull that dismisses the detail and publishes it through `dismissAxis`
 * and `dismissTravel`. A touch records its start, moves settle the axis or fail the gesture,
 * updates write the travel, and the release either dismisses or springs back. The handlers hand
 * calls to `onTouch` and `onDismiss` over to the React Native thread.
 */
import { useWindowDimensions } from 'react-native';
import { GestureStateManager, useNativeGesture, usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { mayStillDismiss, resolveDetailDismissAxis, shouldDismissDetail } from '../motion/dismiss';
import type { ZoomMotion } from './zoomMotion';

const DISMISS_SPRING = { damping: 24, stiffness: 260, mass: 0.82 };

type Options = { enabled: boolean; onTouch: () => void; onDismiss: () => void };

/** A swipe from the left edge or a pull from the top, recognised together with the page's own scrolling. */
export function useDismissGesture({ dismissAxis, dismissTravel }: ZoomMotion, options: Options) {
  const { width, height } = useWindowDimensions();
  const onTouch = useStableCallback(options.onTouch);
  const onDismiss = useStableCallback(options.onDismiss);
  const scrollAtTop = useSharedValue(true);
  // `atTop` is stored with the start point, so scrolling during a touch doesn't change what that
  // touch may do.
  const start = useSharedValue({ x: 0, y: 0, atTop: true });

  const pageScroll = useNativeGesture();
  // With manual activation the pan stays inactive until `onTouchesMove` activates it, and the page
  // can scroll in the meantime.
  const dismiss = usePanGesture({
    enabled: options.enabled,
    manualActivation: true,
    maxPointers: 1,
    simultaneousWith: pageScroll,
    onTouchesDown: ({ allTouches, handlerTag }) => {
      const touch = allTouches[0];
      if (!touch) return GestureStateManager.fail(handlerTag);
      scheduleOnRN(onTouch);
      start.set({ x: touch.absoluteX, y: touch.absoluteY, atTop: scrollAtTop.get() });
      // An axis left from the last touch would make `onTouchesMove` return early, and the gesture
      // would not activate.
      dismissAxis.set(null);
    },
    onTouchesMove: ({ allTouches, handlerTag }) => {
      if (dismissAxis.get()) return;
      const touch = allTouches[0];
      if (!touch) return GestureStateManager.fail(handlerTag);
      const { x, y, atTop } = start.get();
      const dx = touch.absoluteX - x;
      const dy = touch.absoluteY - y;
      const axis = resolveDetailDismissAxis(x, dx, dy, atTop);
      dismissAxis.set(axis);
      // If neither branch applies the movement is still undecided, and the next move is measured
      // again from the same start.
      if (axis) GestureStateManager.activate(handlerTag);
      else if (!mayStillDismiss(x, dx, dy, atTop)) GestureStateManager.fail(handlerTag);
    },
    onUpdate: ({ translationX, translationY }) => {
      // Moving back past the start counts as 0, not as negative travel.
      dismissTravel.set(Math.max(0, dismissAxis.get() === 'back' ? translationX : translationY));
    },
    onDeactivate: ({ velocityX, velocityY, canceled }) => {
      const travel = dismissTravel.get();
      // The travel was measured along the chosen axis alone, so it fills both fields: a back swipe
      // 90 across and 20 down gives 90 for each.
      const release = { axis: dismissAxis.get(), dx: travel, dy: travel, velocityX, velocityY };
      if (!canceled && shouldDismissDetail({ ...release, viewport: { width, height } })) {
        scheduleOnRN(onDismiss);
      } else dismissTravel.set(withSpring(0, DISMISS_SPRING));
    },
  });

  return { dismiss, pageScroll, scrollAtTop };
}
