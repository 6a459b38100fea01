/*
 * Shows the last reconciliation run and the upcoming ones in one card. `LastRun` and `UpcomingRun`
 * turn a run into localized texts, and both lay them out through `RecRow`, so past and future runs
 * look alike. Nothing is loaded or stored here, as the runs come in through `data`.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type {
  LastReconciliation,
  Reconciliations,
  UpcomingReconciliation,
} from '@/api/data/connections';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { CheckIcon, ClockIcon, CloseIcon, WarnIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel, GroupSep, InsetGroup } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { formatScheduledAt, formatUpdatedAt } from '../status/times';
import { reconciliationResult, reconciliationScope } from './reconciliationTexts';

const ICON = 19;
/**
 * One element serves the empty state and the upcoming runs alike, which works because React
 * elements are never changed after they are made.
 */
const CLOCK = <ClockIcon size={ICON} color={colors.textTertiary} />;

/**
 * The keys are the outcomes that `LastRun` can choose. `as const` keeps the text keys as literal
 * types instead of plain strings.
 */
const OUTCOMES = {
  ok: { key: 'mng.rec.statusOk', icon: <CheckIcon size={ICON} color={colors.ok} /> },
  partial: { key: 'mng.rec.statusPartial', icon: <WarnIcon size={ICON} /> },
  failed: {
    key: 'mng.rec.statusFailed',
    icon: <CloseIcon size={ICON} color={colors.bad} strokeWidth={2.4} />,
  },
} as const;

/**
 * The heading for the last run stays even when there is none, with a row that says so. The heading
 * for the next runs is drawn with the first of them, so an empty `upcoming` leaves no heading
 * behind.
 */
export function ReconciliationSection({ data: { last, upcoming } }: { data: Reconciliations }) {
  const t = useT();
  return (
    <>
      <GroupLabel>{t('mng.rec.section')}</GroupLabel>
      <InsetGroup variant="card">
        <AppText style={styles.heading}>{t('mng.rec.last')}</AppText>
        {last ? <LastRun run={last} /> : <RecRow icon={CLOCK} title={t('mng.rec.none')} />}
        {upcoming.map((run, index) => (
          <Fragment key={index}>
            <GroupSep />
            {index === 0 && <AppText style={styles.heading}>{t('mng.rec.next')}</AppText>}
            <UpcomingRun run={run} />
          </Fragment>
        ))}
      </InsetGroup>
      <GroupFooter>{t('mng.rec.explain')}</GroupFooter>
    </>
  );
}

function LastRun({ run }: { run: LastReconciliation }) {
  const t = useT();
  // Any status besides 'ok' and 'partial' is shown as failed, so a value not known here cannot
  // pass for a success.
  const { key, icon } =
    OUTCOMES[run.status === 'ok' || run.status === 'partial' ? run.status : 'failed'];
  // `useLocalized` is a hook and must be called on each render in the same order. A missing text
  // is therefore not skipped here but passed on as null, and `RecRow` leaves it out.
  const lines = [useLocalized(reconciliationScope)(run), useLocalized(reconciliationResult)(run)];
  const finished = useLocalized(formatUpdatedAt)(run.finished_at);
  return (
    <RecRow
      icon={icon}
      title={t(key)}
      lines={lines}
      right={<AppText style={styles.line}>{finished}</AppText>}
    />
  );
}

function UpcomingRun({ run }: { run: UpcomingReconciliation }) {
  const t = useT();
  const starts = useLocalized(formatScheduledAt)(run.starts_at);
  const scope = useLocalized(reconciliationScope)(run);
  // For other kinds this is false, which React draws as nothing.
  const pill = (run.kind === 'monthly' || run.kind === 'full') && (
    <View style={styles.pill}>
      <AppText style={styles.pillText}>
        {t(run.kind === 'full' ? 'mng.rec.full' : 'mng.rec.monthly')}
      </AppText>
    </View>
  );
  // A dash stands in for a start time that cannot be formatted, so the row keeps its title.
  return <RecRow icon={CLOCK} title={starts ?? '—'} lines={[scope]} right={pill} />;
}

type RowProps = { icon: ReactNode; title: string; right?: ReactNode; lines?: (string | null)[] };

/**
 * Each text is also its line's key, so the lines of one row must differ from each other. `right`
 * shares the line with the title, not with the texts below.
 */
function RecRow({ icon, title, right, lines = [] }: RowProps) {
  return (
    <View style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <AppText style={styles.title}>{title}</AppText>
          {right}
        </View>
        {lines.map(
          (line) =>
            line && (
              <AppText key={line} style={styles.line}>
                {line}
              </AppText>
            ),
        )}
      </View>
    </View>
  );
}

/**
 * `title` takes up the free width, which pushes the time or the pill to the far end of its line.
 */
const styles = StyleSheet.create({
  heading: {
    paddingHorizontal: 16,
    paddingTop: 12,
    fontFamily: fonts.bodyMedium,
    fontSize: 12,
    color: colors.textTertiary,
  },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 10, paddingBottom: 12 },
  texts: { flex: 1, gap: 3 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 16 },
  line: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  pill: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: colors.brandSoft,
  },
  pillText: { fontFamily: fonts.bodySemi, fontSize: 12, color: colors.brand },
});
