/*
 * Keeps the zoom, the pan offset and the dismiss drag in shared values, which three simultaneous
 * gestures write and two animated styles read. `savedScale` is the settled zoom and decides what a
 * pan does: above 1 it moves the photo, otherwise it drags towards dismissal. The gesture
 * callbacks run as worklets, so `onDismiss` is scheduled back onto the RN thread.
 */
import {
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SPRING } from '@/ui/tokens/motion';

const MAX_ZOOM = 5;
const DOUBLE_TAP_ZOOM = 2.4;
const DISMISS_DY = 110;
const DISMISS_SPEED = 900;

/** Pinch or double tap to zoom, pan while zoomed, and drag up or down to dismiss. `onDismiss` must be stable. */
export function useViewerGestures(onDismiss: () => void) {
  const scale = useSharedValue(1);
  /** The zoom when the last gesture ended. */
  const savedScale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const dismissDrag = useSharedValue(0);
  /** The fingers of a pinch count as a pan too, which must not dismiss. */
  const pinched = useSharedValue(false);

  const zoomOut = () => {
    'worklet';
    // Set at once and not with the spring, so that a pan right afterwards already counts as
    // unzoomed.
    savedScale.set(1);
    scale.set(withSpring(1, SPRING));
    x.set(withSpring(0, SPRING));
    y.set(withSpring(0, SPRING));
  };

  const pinch = usePinchGesture({
    onActivate: () => {
      pinched.set(true);
      dismissDrag.set(withSpring(0, SPRING));
    },
    onUpdate: (event) => {
      // `event.scale` is relative to the start of the pinch, so it multiplies the saved zoom: 2
      // saved and a pinch of 3 would make 6, which is held at 5. There is no lower limit here; a
      // zoom of 1 or less springs back on release.
      scale.set(Math.min(MAX_ZOOM, savedScale.get() * event.scale));
    },
    onDeactivate: () => {
      if (scale.get() <= 1) zoomOut();
      else savedScale.set(scale.get());
    },
  });

  const pan = usePanGesture({
    averageTouches: true,
    onBegin: () => {
      pinched.set(false);
    },
    onUpdate: ({ changeX, changeY, translationY }) => {
      if (savedScale.get() > 1) {
        x.set(x.get() + changeX);
        y.set(y.get() + changeY);
      } else if (!pinched.get()) dismissDrag.set(translationY);
    },
    onDeactivate: ({ velocityY, canceled }) => {
      const canDismiss = !canceled && !pinched.get() && savedScale.get() <= 1;
      // Distance or speed alone is enough: a drag of 40 released at 1000 dismisses, while one of
      // 100 released at 300 springs back.
      const farOrFast =
        Math.abs(dismissDrag.get()) > DISMISS_DY || Math.abs(velocityY) > DISMISS_SPEED;
      if (canDismiss && farOrFast) scheduleOnRN(onDismiss);
      else dismissDrag.set(withSpring(0, SPRING));
    },
  });

  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    // Two quick pans are not a double tap.
    maxDistance: 40,
    onActivate: () => {
      if (savedScale.get() > 1) {
        zoomOut();
        return;
      }
      savedScale.set(DOUBLE_TAP_ZOOM);
      scale.set(withSpring(DOUBLE_TAP_ZOOM, SPRING));
    },
  });

  // A drag of 250 gives 1 - 0.45 * 0.5 = 0.775, and from 500 on the opacity stays at 0.55.
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: 1 - 0.45 * Math.min(1, Math.abs(dismissDrag.get()) / 500),
  }));
  const imageStyle = useAnimatedStyle(() => ({
    transform: [
      { translateX: x.get() },
      { translateY: y.get() + dismissDrag.get() },
      { scale: scale.get() * (1 - 0.15 * Math.min(1, Math.abs(dismissDrag.get()) / 900)) },
    ],
  }));

  return { gesture: useSimultaneousGestures(pinch, pan, doubleTap), backdropStyle, imageStyle };
}
