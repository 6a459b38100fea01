/*
 * Shows a sheet listing the sources with problems first and the ones still loading after them, or
 * a calm message when both groups are empty. The groups come in already sorted; each entry is
 * turned into a row with translated texts and a press handler that opens its point. The sheet
 * holds no state of its own: visibility and closing are left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { FormBody } from '@/ui/forms/FormBody';
import { CheckIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { GroupFooter, GroupLabel } from '@/ui/lists/InsetGroup';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { useSysName } from '../catalogue/systemTexts';
import { problemText } from '../status/problems';
import { syncingText } from '../status/StatusLine';
import { attentionText, type StatusEntry, type StatusGroups } from './health';
import { SourceStatusList, type SourceStatusRow } from './SourceStatusList';

type Props = {
  visible: boolean;
  groups: StatusGroups;
  onClose: () => void;
  onDismissed: () => void;
  onOpenPoint: (pointId: string) => void;
};

/**
 * The rest object carries visible, onClose and onDismissed straight to Sheet, so a prop added to
 * Props also reaches Sheet unless it is taken out here.
 */
export function SourceStatusSheet({ groups, onOpenPoint, ...sheet }: Props) {
  const t = useT();
  return (
    <Sheet
      {...sheet}
      card
      name="source_status"
      title={t('mng.data.sheetTitle')}
      backgroundColor={colors.bg}
    >
      <SourceStatuses groups={groups} onOpenPoint={onOpenPoint} />
    </Sheet>
  );
}

function SourceStatuses({
  groups: { problems, sync },
  onOpenPoint,
}: Pick<Props, 'groups' | 'onOpenPoint'>) {
  const t = useT();
  const sysName = useSysName();

  // Maps both groups. The common fields are built first, then the kind adds tone, status and
  // either a percent or a detail.
  function rowOf({ pointId, pointName, source }: StatusEntry): SourceStatusRow {
    const { sys, kind, percent, problem } = source;
    // A source's key is unique only within its point, so the point's id goes in front: source "s1"
    // of point "p1" becomes "p1:s1".
    const row = {
      key: `${pointId}:${source.key}`,
      sys,
      sysName: sysName(sys),
      sourceLabel: source.label,
      pointName,
      onPress: () => onOpenPoint(pointId),
    };
    // Returns before attentionText, which has wording only for late and broken sources. A null
    // percent is passed on, and the list then leaves out the bar.
    if (kind === 'sync') return { ...row, tone: kind, status: syncingText(percent, t), percent };
    const status = attentionText(source, t);
    if (kind === 'stale') return { ...row, tone: kind, status, detail: t('mng.data.staleExplain') };
    // What remains is "bad", because statusGroups puts just "bad" and "stale" into problems. A
    // source of kind "ok" passed in here would be shown as broken.
    return { ...row, tone: 'bad', status, detail: problemText(problem, row.sysName, t) };
  }

  return (
    <FormBody>
      {problems.length + sync.length === 0 && <AllGood />}
      {problems.length > 0 && (
        <>
          <GroupLabel>{t('mng.data.sheetProblems', { n: problems.length })}</GroupLabel>
          <SourceStatusList rows={problems.map(rowOf)} />
        </>
      )}
      {sync.length > 0 && (
        <>
          <GroupLabel>{t('mng.data.sheetSync', { n: sync.length })}</GroupLabel>
          <SourceStatusList rows={sync.map(rowOf)} />
          <GroupFooter>{t('mng.data.sheetSyncNote')}</GroupFooter>
        </>
      )}
    </FormBody>
  );
}

/**
 * Drawn only when neither group has entries; sources that are merely loading are enough to replace
 * it with their list.
 */
function AllGood() {
  const t = useT();
  return (
    <View style={styles.calm}>
      <IconTile size={56} radius={18} tint={colors.okSoft}>
        <CheckIcon size={30} color={colors.ok} />
      </IconTile>
      <AppText style={styles.title}>{t('mng.data.allGood')}</AppText>
      <AppText style={styles.text}>{t('mng.data.sheetAllGoodSub')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  calm: { alignItems: 'center', gap: 8, paddingTop: 44, paddingHorizontal: 20 },
  title: { marginTop: 8, fontFamily: fonts.bodySemi, fontSize: 19, textAlign: 'center' },
  text: { lineHeight: 21, color: colors.textSecondary, textAlign: 'center' },
});
