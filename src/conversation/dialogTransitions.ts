import { Easing, FadeIn, FadeOut, Keyframe, SlideInRight } from 'react-native-reanimated';
import { SPRING } from '@/ui/tokens/motion';

/** A browser's layout animations take only Bézier curves, not `Easing.out(Easing.quad)`. */
export const QUAD_OUT = Easing.bezier(0.5, 1, 0.89, 1);

/** A new conversation body slides in from the right while the old one backs away. */
export const pushEnter = SlideInRight.springify(SPRING.duration).dampingRatio(SPRING.dampingRatio);

export const pushExit = new Keyframe({
  0: { opacity: 1, transform: [{ translateX: 0 }, { scale: 1 }] },
  100: { opacity: 0, transform: [{ translateX: -96 }, { scale: 0.96 }], easing: QUAD_OUT },
}).duration(320);

export const PROGRESS_ENTER = FadeIn.duration(180);
export const PROGRESS_EXIT = FadeOut.duration(140);
