/*
 * Shows a report's PDF as a pressable card with icon, file name and a line of facts. The caller
 * owns the opening and reports it through `busy`, which blocks presses, swaps the facts for a
 * progress text and turns the chevron into a spinner.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { fmtDecimal } from '@/i18n/numbers';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { lineIcon } from '@/ui/icons/lineIcon';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { rowCard } from '@/ui/tokens/shape';

type Props = { attachment: NotificationAttachment; busy?: boolean; onPress: () => void };

/**
 * Created once at module level: a component made during render would have a new identity each time
 * and be remounted.
 */
const PdfIcon = lineIcon(
  'M7.8 3h8.4A2.8 2.8 0 0 1 19 5.8v12.4a2.8 2.8 0 0 1-2.8 2.8H7.8A2.8 2.8 0 0 1 5 18.2V5.8A2.8 2.8 0 0 1 7.8 3z' +
    'M8.5 9.2h7M8.5 12.8h7M8.5 16.4h4.4',
  { size: 21, color: colors.brand, strokeWidth: 1.8 },
);

/** "portrait · 6 slides · 0.4 MB" */
function presentationFacts(
  file: Pick<NotificationAttachment, 'orientation' | 'page_count' | 'size_bytes'>,
) {
  // Any orientation other than "portrait" is described as landscape.
  const facts = [
    translate(
      file.orientation === 'portrait'
        ? 'notif.presentationPortrait'
        : 'notif.presentationLandscape',
    ),
    translate('notif.presentationPages', { n: file.page_count }),
  ];
  // A size of zero is left out instead of being shown as "0 MB", which leaves two facts.
  if (file.size_bytes > 0) {
    // Megabytes are decimal here: 400,000 bytes / 1,000,000 gives 0.4.
    facts.push(
      translate('notif.presentationSizeMb', { n: fmtDecimal(file.size_bytes / 1_000_000) }),
    );
  }
  return facts.join(' · ');
}

export function PresentationAttachmentCard({ attachment, busy = false, onPress }: Props) {
  const t = useT();
  // `presentationFacts` is a plain function that can't call hooks, so it uses the imported
  // `translate` and is wrapped here for use in the component.
  const facts = useLocalized(presentationFacts);
  // `onPress` is wrapped so that the press event isn't passed on to the caller. The pressed style
  // also checks `busy`, so a card that becomes busy under the finger loses its highlight.
  return (
    <Pressable
      role="button"
      disabled={busy}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.card, pressed && !busy && styles.pressed]}
    >
      <IconTile size={44} radius={15}>
        <PdfIcon />
      </IconTile>
      <View style={styles.texts}>
        <AppText variant="caption" numberOfLines={1} style={styles.kicker}>
          {t('notif.presentationPdf')}
        </AppText>
        <AppText numberOfLines={1} style={styles.name}>
          {attachment.filename}
        </AppText>
        <AppText variant="caption" numberOfLines={1}>
          {busy ? t('notif.presentationOpening') : facts(attachment)}
        </AppText>
      </View>
      {busy ? <RainbowSpinner size={20} /> : <ChevronRightIcon color={colors.textSecondary} />}
    </Pressable>
  );
}

/**
 * `rowCard` is spread first, so the keys after it override the shared shape.
 */
const styles = StyleSheet.create({
  card: { ...rowCard, alignItems: 'center', marginTop: 20, paddingVertical: 13 },
  pressed: { backgroundColor: colors.brandSoft },
  texts: { flex: 1, gap: 1 },
  kicker: { fontFamily: fonts.bodyMedium, color: colors.brand },
  name: { fontFamily: fonts.bodySemi, lineHeight: 20 },
});
