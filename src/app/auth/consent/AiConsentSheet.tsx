/*
 * Renders the details behind the consent checkbox as two recipient cards, a bulleted list of
 * translated texts and a closing button. It holds no state: the owner's visible and onClose go to
 * Sheet unchanged, and the button calls the same onClose. Nothing here reads or changes the
 * consent, so closing the sheet leaves the checkbox as it was.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { rowCard } from '@/ui/tokens/shape';
import { AnthropicMark, OpenAIMark } from './companyMarks';

/**
 * Dictionary keys in display order. Each one is also the React key of its line, so a key may
 * appear once only; "as const" keeps the literal types instead of widening them to string.
 */
const SHARED_DATA = [
  'onb.auth.aiData.chat',
  'onb.auth.aiData.editors',
  'onb.auth.aiData.sources',
  'onb.auth.aiData.files',
] as const;

/** Says who receives which data. It only informs: the consent itself is the checkbox's. */
export default function AiConsentSheet(props: { visible: boolean; onClose: () => void }) {
  const t = useT();
  return (
    <Sheet {...props}>
      <AppText role="heading" style={styles.title}>
        {t('onb.auth.aiSheetTitle')}
      </AppText>
      <AppText style={styles.lead}>{t('onb.auth.aiSheetLead')}</AppText>
      <View style={styles.recipients}>
        <Recipient mark={<AnthropicMark size={22} />} name="Anthropic" service="Claude" />
        <Recipient mark={<OpenAIMark size={22} />} name="OpenAI" service="ChatGPT" />
      </View>
      {SHARED_DATA.map((key) => (
        <View key={key} style={styles.item}>
          <View style={styles.dot} />
          <AppText style={styles.itemText}>{t(key)}</AppText>
        </View>
      ))}
      <Button label={t('onb.auth.aiSheetOk')} onPress={props.onClose} style={styles.button} />
    </Sheet>
  );
}

function Recipient({ mark, name, service }: { mark: ReactNode; name: string; service: string }) {
  return (
    <View style={styles.recipient}>
      <View style={styles.tile}>{mark}</View>
      <View>
        <AppText style={styles.name}>{name}</AppText>
        <AppText style={styles.service}>{service}</AppText>
      </View>
    </View>
  );
}

/**
 * The recipient style spreads rowCard first, so its own alignItems wins over one from the token.
 * The dot is centred on the first text line by numbers: 8 above plus half of its 5 makes 10.5,
 * half of the line height of 21. Change them together.
 */
const styles = StyleSheet.create({
  title: { fontFamily: fonts.bodyBold, fontSize: 20, lineHeight: 26 },
  lead: { marginTop: 8, lineHeight: 21, color: colors.textSecondary },
  recipients: { gap: 8, marginVertical: 16 },
  recipient: { ...rowCard, alignItems: 'center' },
  tile: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.bg,
  },
  name: { fontFamily: fonts.bodySemi, fontSize: 16 },
  service: { fontSize: 13, color: colors.textTertiary },
  item: { flexDirection: 'row', gap: 10, paddingVertical: 4 },
  dot: { width: 5, height: 5, marginTop: 8, borderRadius: 3, backgroundColor: colors.brand },
  itemText: { flex: 1, lineHeight: 21 },
  button: { marginTop: 18 },
});
