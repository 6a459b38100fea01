/*
 * Builds a floating pill on top of `TapTarget`, which brings the haptic and the press handling.
 * The status picks the decoration: a spinner in place of the logo while busy, a badge in the
 * corner for attention, and the plain logo without a status.
 */
import { StyleSheet, View } from 'react-native';
import { PelmoraLogoMark } from '../icons/PelmoraLogoMark';
import { RainbowSpinner } from '../motion/RainbowSpinner';
import { AppText } from '../text/AppText';
import { colors, withAlpha } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { radii } from '../tokens/shape';
import { TapTarget } from './TapTarget';

type FabProps = {
  label: string;
  /** "busy" while the AI works, "attention" when it waits for the person. */
  status?: 'busy' | 'attention' | null;
  /**
   * Extra text for screen readers, not drawn on the button.
   */
  hint?: string;
  /**
   * Replaces the label's font family; size and colour stay the same.
   */
  labelFont?: string;
  onPress: () => void;
};

/** The floating button that opens the AI editor; its screen places it. */
export function Fab({ label, status, hint, labelFont = fonts.bodySemi, onPress }: FabProps) {
  // Changes the look and the `aria-busy` state but doesn't block presses, so `onPress` must cope
  // with being called while work is running.
  const busy = status === 'busy';
  return (
    <TapTarget
      aria-busy={busy}
      accessibilityHint={hint}
      style={styles.pill}
      pressedStyle={styles.pressed}
      onPress={onPress}
    >
      {busy ? (
        <RainbowSpinner size={18} tone="light" testID="fab-loader" />
      ) : (
        <PelmoraLogoMark size={18} />
      )}
      <AppText style={[styles.label, { fontFamily: labelFont }]}>{label}</AppText>
      {status === 'attention' && <View testID="fab-badge" style={styles.badge} />}
    </TapTarget>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its content in a column. The badge's border has the pill's
 * colour, which sets the dot apart from the label.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 7,
    paddingHorizontal: 18,
    paddingVertical: 13,
    borderRadius: radii.pill,
    backgroundColor: colors.brand,
    boxShadow: `0 6px 16px ${withAlpha(colors.brand, 0.4)}`,
  },
  pressed: { backgroundColor: colors.brandPressed },
  label: { fontSize: 14, color: '#FFFFFF' },
  badge: {
    position: 'absolute',
    top: 3,
    right: 3,
    width: 11,
    height: 11,
    borderRadius: 5.5,
    borderWidth: 2,
    borderColor: colors.brand,
    backgroundColor: colors.warn,
  },
});
