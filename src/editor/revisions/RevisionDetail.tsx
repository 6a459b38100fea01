/*
 * Lays out one revision: its author, the request behind it, a card for each changed widget and the
 * rollback buttons. The comparisons are fetched by a hook for the whole revision and handed to the
 * cards by widget id. One rollback callback serves both the single widget and the whole dashboard.
 */
import { StyleSheet } from 'react-native';
import type { DashboardRevision, RevisionChange } from '@/api/dashboards/dashboardRevisions';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import type { PreviewActions } from './ComparisonPreview';
import { RevisionAuthor } from './RevisionAuthor';
import { rollbackTarget } from './revisionHistory';
import { RevisionWidgetCard } from './RevisionWidgetCard';
import { useRevisionComparisons, type HistoryContext } from './useRevisionComparisons';

type Props = Pick<PreviewActions, 'onOpenDetail'> & {
  revision: DashboardRevision;
  context: HistoryContext;
  rollingBack: boolean;
  /**
   * With a change it concerns that widget; without one, the whole dashboard.
   */
  onRollback: (change?: RevisionChange) => void;
};

export function RevisionDetail({
  revision,
  context,
  rollingBack,
  onRollback,
  onOpenDetail,
}: Props) {
  const t = useT();
  const { states, retry } = useRevisionComparisons(revision, context);
  // When there is no target, the cards get no rollback handler and the dashboard button is left
  // out.
  const mayRollBack = rollbackTarget(revision) !== null;
  // Card keys include the revision id, so the same widget in another revision starts with a fresh
  // card. A revision without changes shows its summary in place of the note. The dashboard button
  // calls onRollback through an arrow function, as a press event passed along would be taken for a
  // change. While a rollback runs, that button is disabled and each card is told.
  return (
    <>
      <RevisionAuthor revision={revision} />
      {revision.request_text ? (
        <Private style={styles.request}>
          <AppText variant="caption">{t('editor.historyRequest')}</AppText>
          <AppText style={styles.requestText}>{revision.request_text}</AppText>
        </Private>
      ) : null}
      <Private>
        <AppText style={styles.note}>
          {revision.changes.length > 0 ? t('editor.historyCurrentPeriodNote') : revision.summary}
        </AppText>
      </Private>
      {revision.changes.map((change) => (
        <RevisionWidgetCard
          key={`${revision.id}:${change.widget_id}`}
          change={change}
          state={states[change.widget_id]}
          rollingBack={rollingBack}
          onRetry={() => void retry(change.widget_id)}
          onRollback={mayRollBack ? () => onRollback(change) : undefined}
          onOpenDetail={onOpenDetail}
        />
      ))}
      {mayRollBack && (
        <Button
          variant="ghost"
          label={t('editor.historyRollbackDashboard')}
          disabled={rollingBack}
          onPress={() => onRollback()}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  request: { ...cardBase, padding: 14, gap: 4 },
  requestText: { lineHeight: 21 },
  note: { fontSize: 13, lineHeight: 18, color: colors.textTertiary },
});
