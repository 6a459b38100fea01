/*
 * Draws one row with a fixed-width label column, so that the values of stacked rows line up.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { assignmentStyles as shared } from '../assignmentStyles';

/** A label beside its value; `old` is shown struck through above the value. */
export function FieldRow({
  label,
  old,
  children,
}: {
  label: string;
  /**
   * Both undefined and an empty string leave the struck line out, so a field with no earlier value
   * shows only its new one.
   */
  old?: string;
  /**
   * Placed inside a text element, so it should be text or inline content. A falsy value, such as
   * an empty string, draws nothing.
   */
  children?: ReactNode;
}) {
  return (
    <View style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      <View style={shared.grow}>
        {old ? <AppText style={[shared.body, shared.struck]}>{old}</AppText> : null}
        {children ? (
          <AppText variant="bodyMedium" style={shared.body}>
            {children}
          </AppText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  label: { width: 96, fontSize: 14, lineHeight: 21, color: colors.textTertiary },
});
