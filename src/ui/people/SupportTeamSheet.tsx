/*
 * Lays out a centred explanation of the support team in a sheet: title, logo, text, a note and a
 * button. It holds no state, so the caller opens it and has to close it in answer to `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '../controls/Button';
import { PelmoraLogoMark } from '../icons/PelmoraLogoMark';
import { Sheet } from '../sheet/Sheet';
import { AppText } from '../text/AppText';
import { fonts } from '../tokens/fonts';

/**
 * `onClose` serves both the sheet's own dismissal and the button, so it must set `visible` to
 * false in either case.
 */
type SupportTeamSheetProps = { visible: boolean; onClose: () => void };

/** Explains who the support team's member of an organisation is. */
export function SupportTeamSheet({ visible, onClose }: SupportTeamSheetProps) {
  const t = useT();
  return (
    <Sheet visible={visible} onClose={onClose}>
      <View style={styles.content}>
        <AppText role="heading" style={styles.title}>
          {t('support.title')}
        </AppText>
        <PelmoraLogoMark size={64} />
        <AppText style={styles.body}>{t('support.body')}</AppText>
        <AppText variant="caption" style={styles.centred}>
          {t('support.note')}
        </AppText>
        <Button label={t('support.gotIt')} onPress={onClose} style={styles.button} />
      </View>
    </Sheet>
  );
}

/**
 * The content is centred, so the button needs `stretch` to take the full width.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  title: { fontFamily: fonts.bodyBold, fontSize: 19, textAlign: 'center' },
  body: { fontFamily: fonts.bodyMedium, fontSize: 16, lineHeight: 23, textAlign: 'center' },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 4 },
});
