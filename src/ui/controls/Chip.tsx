/*
 * Draws a small pill whose selected look comes from its props alone: a press gives a haptic and
 * calls `onPress`, and the parent decides whether `selected` changes. The state is passed to
 * accessibility as well as to the styles.
 */
import { Pressable, StyleSheet } from 'react-native';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { radii } from '../tokens/shape';

type Props = {
  label: string;
  onPress: () => void;
  selected?: boolean;
  disabled?: boolean;
  /**
   * Turning it off silences the tap; the press still reaches `onPress`.
   */
  haptic?: boolean;
};

/** A selectable pill for filters and quick choices. Controlled. */
export function Chip(props: Props) {
  const { label, onPress, selected = false, disabled = false, haptic = true } = props;

  // Not reached while the chip is disabled, because the Pressable drops the press first, and the
  // haptic with it.
  function press() {
    if (haptic) tap();
    onPress();
  }

  return (
    <Pressable
      role="button"
      {...selectedProps(selected)}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={press}
      style={[styles.pill, selected && styles.pillSelected, disabled && styles.disabled]}
    >
      <AppText style={[styles.label, selected && styles.labelSelected]}>{label}</AppText>
    </Pressable>
  );
}

/**
 * Later entries win in the style array, so the selected styles need to name just what differs from
 * the plain pill.
 */
const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 8,
    backgroundColor: colors.card,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.pill,
  },
  pillSelected: { backgroundColor: colors.brandSoft, borderColor: colors.brandSoft },
  disabled: { opacity: 0.45 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.bodyMedium,
    fontSize: 13,
    color: colors.textSecondary,
  },
  labelSelected: { fontFamily: fonts.bodySemi, color: colors.brand },
});
