import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** Why a searchable list shows no rows. */
export function ListMessage({
  title,
  hint,
  onRetry,
}: {
  title: string;
  hint?: string;
  onRetry?: () => void;
}) {
  const t = useT();
  return (
    <View style={styles.message}>
      <AppText style={styles.title}>{title}</AppText>
      {hint && <AppText style={styles.hint}>{hint}</AppText>}
      {onRetry && (
        <Button variant="ghost" label={t('mng.geo.retry')} onPress={onRetry} style={styles.retry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: 6, paddingHorizontal: 24, paddingVertical: 48 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17, textAlign: 'center' },
  hint: { fontSize: 14, lineHeight: 20, color: colors.textSecondary, textAlign: 'center' },
  retry: { marginTop: 14 },
});
