/*
 * Draws the rounded pill that the cards use both as a status label and as a button. The presence
 * of onPress decides which of the two it is, and kind sets its colours in either case.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';

/**
 * The keys of this table are also the allowed values of kind, so a new entry extends the prop type
 * by itself.
 */
const KINDS = {
  primary: { backgroundColor: colors.brand, color: colors.card },
  secondary: { backgroundColor: colors.bg, color: colors.text },
  done: { backgroundColor: colors.okSoft, color: colors.ok },
  muted: { backgroundColor: colors.bg, color: colors.textSecondary },
};

type Props = {
  label: string;
  /** Without it the pill is a plain label. */
  onPress?: () => void;
  kind?: keyof typeof KINDS;
  /**
   * Blocks presses and adds a spinner but keeps full opacity, whereas disabled blocks presses and
   * dims the pill.
   */
  busy?: boolean;
  disabled?: boolean;
  /**
   * Set to false, the press itself gives no tap; the launch and apply pills do this, and
   * useCardAction gives its success haptic once the action is through.
   */
  haptic?: boolean;
  testID?: string;
};

export function CardPill(props: Props) {
  const {
    label,
    onPress,
    kind = 'secondary',
    busy = false,
    disabled = false,
    haptic = true,
    testID,
  } = props;
  const { backgroundColor, color } = KINDS[kind];
  const text = <AppText style={[styles.label, { color }]}>{label}</AppText>;
  // A label returns early as a plain view, so it has no button role, and busy, disabled and haptic
  // have no effect on it.
  if (!onPress) {
    return (
      <View testID={testID} style={[styles.pill, { backgroundColor }]}>
        {text}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      testID={testID}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={() => {
        // The tap comes before the handler, so the finger gets its answer even if the handler
        // starts slow work.
        if (haptic) tap();
        onPress();
      }}
      style={({ pressed }) => [
        styles.pill,
        { backgroundColor },
        (pressed || disabled) && styles.dimmed,
      ]}
    >
      {busy && <RainbowSpinner size={20} tone={kind === 'primary' ? 'light' : 'brand'} />}
      {text}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    maxWidth: '100%',
    minHeight: 40,
    paddingVertical: 6,
    paddingHorizontal: 18,
    borderRadius: radii.pill,
  },
  label: { flexShrink: 1, fontFamily: fonts.bodySemi },
  dimmed: { opacity: 0.6 },
});
