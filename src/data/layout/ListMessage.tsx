/*
 * Renders a centred title with an optional hint below it, for use in place of a list's rows; the
 * wording is left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** Why a searchable list shows no rows. */
export function ListMessage({ title, hint }: { title: string; hint?: string }) {
  // The wide vertical padding sets the text apart from what stands above the list, such as a
  // search field.
  return (
    <View style={styles.message}>
      <AppText style={styles.title}>{title}</AppText>
      {hint && <AppText style={styles.hint}>{hint}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: 6, paddingHorizontal: 24, paddingVertical: 48 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17, textAlign: 'center' },
  hint: { fontSize: 14, lineHeight: 20, color: colors.textSecondary, textAlign: 'center' },
});
