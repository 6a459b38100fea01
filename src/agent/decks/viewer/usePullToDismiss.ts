/*
 * Turns a downward drag into the movement of a sheet and calls onClose once the sheet has left the
 * screen. The drag distance is a shared value that both animated styles read, so the sheet and its
 * backdrop follow the finger without a React render. The caller attaches pan and scroll to their
 * detectors and reports the list's offset through onScrolled.
 */
import { useWindowDimensions } from 'react-native';
import { useNativeGesture, usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import {
  detailDismissProgress,
  detailInteractiveCornerRadius,
  detailInteractiveScale,
  shouldDismissDetail,
} from '@/widgets/detail/motion/dismiss';

const CLOSE_MS = 220;
const DISMISS_SPRING = { damping: 24, stiffness: 260, mass: 0.82 };

/** A pull that starts with the list at its top moves the whole sheet, and closes it when it is long or quick. */
export function usePullToDismiss(onClose: () => void) {
  const { width, height } = useWindowDimensions();
  const viewport = { width, height };
  const dragY = useSharedValue(0);
  const scrollTop = useSharedValue(0);
  const pulling = useSharedValue(false);

  const scroll = useNativeGesture({});
  const pan = usePanGesture({
    activeOffsetY: 10,
    failOffsetX: [-24, 24],
    simultaneousWith: scroll,
    onActivate: () => {
      'worklet';
      // Decided once, as the pan activates: a drag that began further down the list doesn't turn
      // into a pull on reaching the top.
      pulling.set(scrollTop.get() <= 0);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      // Clamped at zero, so dragging back up can't lift the sheet above its resting place.
      if (pulling.get()) dragY.set(Math.max(0, translationY));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      if (!pulling.get()) return;
      pulling.set(false);
      if (
        !shouldDismissDetail({
          axis: 'down',
          dx: 0,
          dy: dragY.get(),
          velocityX: 0,
          velocityY,
          viewport,
        })
      ) {
        dragY.set(withSpring(0, DISMISS_SPRING));
        return;
      }
      dragY.set(
        withTiming(height, { duration: CLOSE_MS }, (finished) => {
          // An interrupted animation reports finished as false and doesn't close. The callback
          // runs on the UI thread, hence the hop to reach onClose.
          if (finished) scheduleOnRN(onClose);
        }),
      );
    },
  });

  const sheetStyle = useAnimatedStyle(() => {
    const progress = detailDismissProgress('down', 0, dragY.get(), viewport);
    return {
      borderRadius: 1.5 * detailInteractiveCornerRadius(progress),
      transform: [{ translateY: dragY.get() }, { scale: detailInteractiveScale(progress) }],
    };
  });
  const backdropStyle = useAnimatedStyle(() => {
    const progress = detailDismissProgress('down', 0, dragY.get(), viewport);
    // Reaches 0 when the drag equals the window height; the floor of 1 avoids dividing by zero.
    return {
      opacity: (1 - 0.35 * progress) * (1 - Math.min(1, dragY.get() / Math.max(1, height))),
    };
  });

  return { pan, scroll, sheetStyle, backdropStyle, onScrolled: (y: number) => scrollTop.set(y) };
}
