/*
 * Sums up a version in a few rows: its first changes, then a row counting the rest. Every row
 * calls the same `onPress`, so the card opens one target whichever row is pressed.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ReportEditorVersion } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { viewerColors } from '../../viewer/viewerColors';
import { ChangeLead } from './ChangeLead';
import { ChangeTexts } from './ChangeTexts';

type Props = {
  version: ReportEditorVersion;
  attachment: NotificationAttachment;
  /**
   * When false, the rows show icons instead of slide pictures.
   */
  showSlides: boolean;
  onPress: () => void;
};

/**
 * The row limit, and also the amount subtracted for the count of the rest.
 */
const SHOWN = 2;

/** The first changes of an answer's version. */
export function ChangesCard({
  version: { revision, changes },
  attachment,
  showSlides,
  onPress,
}: Props) {
  const t = useT();
  const chevron = <ChevronRightIcon size={16} color={viewerColors.muted} />;
  // With five changes this draws two rows and a third reading "+3"; with two or fewer the count
  // row is left out. The index serves as key because the rows hold no state that depends on a
  // change's identity, and the first row has no divider above it.
  return (
    <View style={styles.card}>
      {changes.slice(0, SHOWN).map((change, index) => (
        <Pressable
          key={index}
          role="button"
          onPress={onPress}
          style={[styles.row, index > 0 && styles.divided]}
        >
          <ChangeLead
            change={change}
            revision={revision}
            attachment={attachment}
            longSide={48}
            showSlide={showSlides}
          />
          <ChangeTexts title={change.title} description={change.description} lines={1} />
          {chevron}
        </Pressable>
      ))}
      {changes.length > SHOWN && (
        <Pressable role="button" onPress={onPress} style={[styles.row, styles.divided]}>
          <AppText variant="bodyMedium" style={styles.more}>{`+${changes.length - SHOWN}`}</AppText>
          <ChangeTexts title={t('reportEditor.changes')} />
          {chevron}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, paddingHorizontal: 12, backgroundColor: viewerColors.surface },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: viewerColors.line },
  more: { minWidth: 28, textAlign: 'center', color: viewerColors.accent },
});
