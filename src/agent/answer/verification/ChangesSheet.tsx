/*
 * Shows in a sheet what changed in an answer, either as ready-made notes or as computed
 * differences. Notes win as a whole and the two are never mixed. The lead text follows the same
 * choice, with a separate wording for when both lists are empty, in which case the box below is
 * left out. A computed difference is drawn by `Change`, which sets the old text beside the new.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import type { TextChange } from '../text/highlightChanges';

type Props = {
  /**
   * The caller can keep the sheet mounted and just turn this off to close it.
   */
  visible: boolean;
  /** The service's own notes, which replace the computed `changes`. */
  points: readonly string[];
  changes: readonly TextChange[];
  onClose: () => void;
};

export function ChangesSheet({ visible, points, changes, onClose }: Props) {
  const t = useT();
  // Both kinds become plain elements here, so the box below can divide them without knowing which
  // it got. Positions serve as keys because notes and changes have no id and may repeat.
  const entries =
    points.length > 0
      ? points.map((point, index) => (
          <AppText key={index} style={styles.line}>
            {point}
          </AppText>
        ))
      : changes.map((change, index) => <Change key={index} {...change} />);
  // Used only when there are no notes.
  const computedLead = changes.length > 0 ? 'agent.changesLead' : 'agent.changesUnknown';
  return (
    <Sheet
      card
      visible={visible}
      name="agent_changes"
      title={t('agent.verifyWhatChanged')}
      onClose={onClose}
    >
      <SheetScroll contentContainerStyle={styles.content}>
        <AppText style={[styles.line, styles.lead]}>
          {t(points.length > 0 ? 'agent.changesSummaryLead' : computedLead)}
        </AppText>
        {entries.length > 0 && (
          <Private style={styles.box}>
            {entries.map((entry, index) => (
              <View key={index} style={[styles.entry, index > 0 && styles.divided]}>
                {entry}
              </View>
            ))}
          </Private>
        )}
      </SheetScroll>
    </Sheet>
  );
}

/**
 * Empty strings choose the form. With "very" before and nothing after, "very" is struck through
 * and followed by the label for a removal; with nothing before, only the new text appears.
 */
function Change({ context, before, after }: TextChange) {
  const t = useT();
  return (
    <>
      {context ? (
        <AppText variant="caption" numberOfLines={2}>
          {context}
        </AppText>
      ) : null}
      <AppText style={styles.line}>
        {before ? <AppText style={[styles.gone, styles.struck]}>{before}</AppText> : null}
        {before ? '  ' : null}
        <AppText style={after ? styles.after : styles.gone}>
          {after || t('agent.changesRemoved')}
        </AppText>
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, padding: 16 },
  line: { lineHeight: 21 },
  lead: { color: colors.textSecondary },
  box: { ...cardBase, paddingHorizontal: 16 },
  entry: { gap: 4, paddingVertical: 12 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  gone: { color: colors.textTertiary },
  struck: { textDecorationLine: 'line-through' },
  after: { fontFamily: fonts.bodySemi },
});
