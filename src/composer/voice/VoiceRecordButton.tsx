/*
 * Draws a round button that follows the finger to the left and turns from its icon into a cross on
 * the way. `useRecordGesture` supplies the gesture and the shared values; the animated styles here
 * read them, so a drag moves the button without a new render. The layout callback feeds `travel`
 * back, which limits how far the button can slide. Assistive technology takes a separate path
 * through `onAccessibilityTap`.
 */
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { activationProps } from '@/platform/accessibility/activationProps';
import { CloseIcon, SendIcon } from '@/ui/icons/icons';
import { lineIcon } from '@/ui/icons/lineIcon';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { useRecordGesture, type RecordGestureProps } from './useRecordGesture';

export const MicrophoneIcon = lineIcon(
  'M12 3a3 3 0 0 1 3 3v5.5a3 3 0 0 1-6 0V6a3 3 0 0 1 3-3zM5.6 11.2a6.4 6.4 0 0 0 12.8 0M12 17.8V21',
  { size: 22, color: colors.textSecondary, strokeWidth: 1.8 },
);

/** What the sliding button leaves free at its parent's left edge. */
const EDGE_GAP = 10;

type Props = RecordGestureProps & {
  label: string;
  /** Shows the finish arrow instead of the microphone. */
  recording: boolean;
  color: string;
  backgroundColor: string;
  onAccessibilityTap: () => void;
};

/** The round hold-to-record button. It only reports gestures; `useVoiceInput` says what they mean. */
export function VoiceRecordButton(props: Props) {
  const { label, recording, disabled = false, color, backgroundColor, onAccessibilityTap } = props;
  const { gesture, x, travel, progress, held } = useRecordGesture(props);
  const reduced = useReducedMotionSetting();

  // With the button laid out at 200, `travel` is 190: a drag to -250 stops at -190, and one to the
  // right stays at 0. Under reduced motion the button stays put, and the cross alone shows the
  // progress.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: reduced ? 0 : clamp(x.get(), -travel.get(), 0) }],
  }));
  // `held` only switches between two sizes, so the timing here is what smooths the step.
  const shrink = useAnimatedStyle(() => ({
    transform: [{ scale: withTiming(held.get() && !reduced ? 0.92 : 1, { duration: 110 }) }],
  }));
  // Icon and cross fade against each other: their opacities add up to 1.
  const icon = useAnimatedStyle(() => ({ opacity: 1 - progress.get() }));
  // The cross turns upright as it appears: -45 degrees at 0, -22.5 halfway, 0 at full progress.
  const cross = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ rotate: `${reduced ? 0 : -45 * (1 - progress.get())}deg` }],
  }));

  // A transform doesn't change the layout, so `travel` is measured from the resting place even in
  // mid-slide.
  return (
    <Animated.View
      style={[styles.place, slide]}
      onLayout={(event) => travel.set(Math.max(0, event.nativeEvent.layout.x - EDGE_GAP))}
    >
      <View
        role="button"
        aria-label={label}
        aria-disabled={disabled}
        style={styles.button}
        {...activationProps(() => !disabled && onAccessibilityTap())}
      >
        <GestureDetector gesture={gesture}>
          <View collapsable={false} style={styles.touchArea}>
            <Animated.View style={[styles.circle, { backgroundColor }, shrink]}>
              <Animated.View style={[styles.layer, icon]}>
                {recording ? <SendIcon color={color} /> : <MicrophoneIcon color={color} />}
              </Animated.View>
              <Animated.View style={[styles.layer, styles.cancel, cross]}>
                <CloseIcon size={22} color="#e34c55" />
              </Animated.View>
            </Animated.View>
          </View>
        </GestureDetector>
      </View>
    </Animated.View>
  );
}

/**
 * The touch area is 44 points wide around a circle of 40, and the margin of -2 takes the
 * difference out of the layout again. The two must change together, or the neighbours shift.
 */
const styles = StyleSheet.create({
  place: { margin: -2, zIndex: 1 },
  button: { borderRadius: 22 },
  touchArea: { width: 44, height: 44, padding: 2 },
  // The icon changes in mid-press, and a browser loses a touch whose target element is removed.
  circle: { width: 40, height: 40, borderRadius: 20, pointerEvents: 'none' },
  layer: { ...absoluteFill, alignItems: 'center', justifyContent: 'center' },
  cancel: { borderRadius: 20, backgroundColor: '#fce3e5' },
});
