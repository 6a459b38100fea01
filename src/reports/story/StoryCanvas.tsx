/*
 * Wraps the story page and, as the transition progresses, shrinks it onto the slide card of the
 * editor, rounds its corners and fades it out near the end. With reduced motion it stays in place
 * and only fades and rounds.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inertProps } from '@/platform/accessibility/inertProps';
import { Private } from '@/ui/feedback/Private';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { absoluteFill } from '@/ui/tokens/shape';
import { EDITOR_CARDS_TOP, type EditorTransition } from '../viewer/reportPresentationMotion';

type Props = {
  transition: EditorTransition;
  aspectRatio: number;
  /**
   * Space left free below the page, for a host's footer.
   */
  bottom: number;
  hidden: boolean;
  children: ReactNode;
};

/** Holds the story page, and shrinks it onto the editor's slide card. */
export function StoryCanvas({ transition, aspectRatio, bottom, hidden, children }: Props) {
  const { progress, previewHeight } = transition;
  const { width, height } = useWindowDimensions();
  const cardTop = useSafeAreaInsets().top + EDITOR_CARDS_TOP;
  const reducedMotion = useReducedMotionSetting();

  const shrinking = useAnimatedStyle(() => {
    const share = progress.get();
    // Zero travel cancels both the shift and the scaling, while share still drives the fade.
    const travel = reducedMotion ? 0 : share;
    // In a window of 400 by 800 with the card's top at 100, a card 480 high at 9:16 is 270 wide,
    // so the page ends at scale 0.675 and 60 higher.
    const cardHeight = previewHeight.get();
    return {
      opacity: 1 - Math.max(0, (share - 0.72) / 0.28),
      borderRadius: 20 * share,
      transform: [
        { translateY: travel * (cardTop + cardHeight / 2 - height / 2) },
        { scale: 1 - travel * (1 - (cardHeight * aspectRatio) / width) },
      ],
    };
  });

  return (
    <Animated.View
      testID="story-canvas"
      style={[styles.canvas, { bottom }, shrinking]}
      {...(hidden ? inertProps : null)}
    >
      <Private style={styles.fill}>{children}</Private>
    </Animated.View>
  );
}

/**
 * The page takes no touches itself; they are left to the gesture layer.
 */
const styles = StyleSheet.create({
  canvas: { ...absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  fill: { flex: 1 },
});
