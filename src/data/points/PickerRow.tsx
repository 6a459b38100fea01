/*
 * Draws a tappable row with a label, a value and a chevron, and exports the styles that the point
 * forms share with it. The row keeps no state: the caller opens its sheet in `onPress` and passes
 * the new value back in.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { RowChevron } from '@/ui/lists/RowChevron';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

type Props = {
  label: string;
  value: string | null;
  /**
   * Needed wherever `value` can be empty, since the row's spoken label is built from whichever
   * text is shown.
   */
  placeholder?: string;
  caption?: string | null;
  /** The label above the value, as in a sheet, instead of beside it. */
  stacked?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** A row of a point's form whose value is chosen in a sheet. */
export function PickerRow({
  label,
  value,
  placeholder,
  caption,
  stacked = false,
  disabled,
  onPress,
}: Props) {
  // With `||` an empty string falls back to the placeholder as null does, which matches the
  // `!value` test for its colour.
  const shown = value || placeholder;
  return (
    <TapTarget
      disabled={disabled}
      aria-label={`${label}, ${shown}`}
      onPress={() => {
        // A text field of the same form may still have the focus, and its keyboard would stay up
        // as the sheet opens.
        Keyboard.dismiss();
        onPress();
      }}
      style={[pointFormStyles.row, stacked && styles.flush]}
    >
      {!stacked && <AppText style={pointFormStyles.label}>{label}</AppText>}
      <View style={styles.texts}>
        {stacked && <AppText style={pointFormStyles.stackedLabel}>{label}</AppText>}
        <AppText style={[pointFormStyles.value, !value && styles.placeholder]}>{shown}</AppText>
        {caption ? <AppText variant="caption">{caption}</AppText> : null}
      </View>
      <RowChevron />
    </TapTarget>
  );
}

/**
 * The name fields next to these rows use these styles too, so a change here has to suit both.
 */
export const pointFormStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  label: { width: 100, fontSize: 16, color: colors.textSecondary },
  stackedLabel: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.textSecondary },
  value: { fontFamily: fonts.bodyMedium, fontSize: 16, color: colors.text },
});

/**
 * `flush` follows `row` in the style array, so its zero side padding replaces the 16.
 */
const styles = StyleSheet.create({
  flush: { paddingHorizontal: 0, paddingVertical: 12 },
  texts: { flex: 1, gap: 3 },
  placeholder: { color: colors.textTertiary },
});
