/*
 * Draws a title with a time beside it; a time that `Date.parse` can't read leaves the place blank,
 * so `fmtTime24` is called only with a readable one.
 */
import { StyleSheet, View } from 'react-native';
import { fmtTime24 } from '@/i18n/dates';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';

export function ReleaseHead({ title, at }: { title: string; at: string }) {
  return (
    <View style={styles.head}>
      <AppText numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      <AppText variant="caption" tabular>
        {Number.isNaN(Date.parse(at)) ? '' : fmtTime24(at)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 12, marginBottom: 6 },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 18, lineHeight: 23 },
});
