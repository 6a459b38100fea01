/*
 * Builds the rows of a form: `FieldRow` places a label beside or above its content, `FieldInput`
 * is the text input to put inside, and `FieldStaticRow` shows a fixed value in the same frame,
 * optionally as a button. The label length decides the layout unless the caller asks for a stacked
 * row.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SheetTextInput } from '../sheet/sheetContent';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';

/**
 * In characters, inclusive: a label of 16 stays beside its field, one of 17 goes above it.
 */
const LONGEST_INLINE_LABEL = 16;

type RowProps = { label: string; stacked?: boolean; testID?: string; children: ReactNode };

/** A long label goes above its field instead of beside it. */
export function FieldRow({ label, stacked = false, testID, children }: RowProps) {
  // `stacked` can force the label above the field, but passing false does not keep a long label
  // inline.
  const stacks = stacked || label.length > LONGEST_INLINE_LABEL;
  return (
    <View testID={testID} style={[styles.row, stacks ? styles.stacked : styles.inline]}>
      <AppText style={stacks ? styles.stackedLabel : styles.label}>{label}</AppText>
      <View style={[styles.field, !stacks && styles.fill]}>{children}</View>
    </View>
  );
}

/**
 * The caller's props are spread after the defaults and so override them, while `style` is taken
 * out first and added to the base style instead of replacing it.
 */
export function FieldInput({ style, ...props }: ComponentProps<typeof SheetTextInput>) {
  return (
    <SheetTextInput
      placeholderTextColor="#A4ABBF"
      autoCapitalize="none"
      autoCorrect={false}
      // Another system's access details must not be offered as, or replaced by, a saved login of ours.
      autoComplete={props.secureTextEntry ? 'new-password' : 'off'}
      importantForAutofill="no"
      {...props}
      style={[styles.input, style]}
    />
  );
}

type StaticProps = {
  label: string;
  value: string;
  stacked?: boolean;
  /**
   * Left out, the value wraps over as many lines as it needs.
   */
  valueLines?: number;
  trailing?: ReactNode;
  testID?: string;
  onPress?: () => void;
};

export function FieldStaticRow({
  label,
  value,
  stacked = false,
  valueLines,
  trailing,
  testID,
  onPress,
}: StaticProps) {
  // Must stay the exact opposite of `stacks` in `FieldRow`, or a value would be right-aligned
  // under a label that sits above it.
  const inline = !stacked && label.length <= LONGEST_INLINE_LABEL;
  // With `onPress` the test ID moves to the pressable around the row, so that it is not found
  // twice.
  const row = (
    <FieldRow label={label} stacked={stacked} testID={onPress ? undefined : testID}>
      <AppText numberOfLines={valueLines} style={[styles.value, inline && styles.right]}>
        {value}
      </AppText>
      {trailing}
    </FieldRow>
  );
  if (!onPress) return row;
  return (
    <Pressable
      testID={testID}
      role="button"
      onPress={() => {
        // Runs before the handler, so that slow work in `onPress` does not delay the response to
        // the touch.
        tap();
        onPress();
      }}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, paddingHorizontal: 16 },
  inline: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  stacked: { paddingTop: 12, paddingBottom: 4 },
  label: { width: 118, fontSize: 16 },
  stackedLabel: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.textSecondary },
  field: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 0,
    paddingVertical: 9,
    // The caret shows the focus; a ring would run through the label.
    outlineWidth: 0,
    outlineStyle: 'solid',
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
  },
  value: { flex: 1, paddingVertical: 8, fontSize: 16, color: colors.textSecondary },
  right: { textAlign: 'right' },
  pressed: { opacity: 0.6 },
});
