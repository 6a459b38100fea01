/*
 * Runs the history sheet of one dashboard, moving between a list of revisions and the detail of
 * the selected one. A store made per organisation and dashboard holds the status, the loaded
 * revisions and the selection; the sheet only reads it and calls its methods. Showing the sheet
 * loads the history and hiding it closes the store again. The query does not affect the store and
 * goes straight to the detail's comparisons.
 */
import { useLayoutEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useStoreValue } from '@/lib/state/store';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { useHistoryWidgetDetail } from '@/widgets/detail/useHistoryWidgetDetail';
import { RevisionDetail } from './RevisionDetail';
import { createRevisionHistory } from './revisionHistory';
import { HistorySkeleton, RevisionList } from './RevisionList';
import type { HistoryContext } from './useRevisionComparisons';

type Props = HistoryContext & {
  visible: boolean;
  onClose: () => void;
  /** Null opens the newest. */
  initialRevisionId: string | null;
  /** After every rollback. */
  onChanged?: () => void;
};

/** A dashboard's revisions: who changed what, before and after, and the way back. */
export default function DashboardHistorySheet(props: Props) {
  const { visible, orgId, dashboardId, query, initialRevisionId } = props;
  const t = useT();
  // Keeps one identity across renders; a caller's inline function would otherwise rebuild the
  // store below and lose its state.
  const onChanged = useStableCallback(() => props.onChanged?.());
  const history = useMemo(
    () => createRevisionHistory(orgId, dashboardId, onChanged),
    [orgId, dashboardId, onChanged],
  );
  const { status, revisions, selected, more, rollingBack } = useStoreValue(history.state);
  // The hook's two results belong together: the detail view calls the opener, and the host has to
  // be given to the sheet for the opened widget to have a place.
  const { openWidgetDetail, host } = useHistoryWidgetDetail(visible);

  // The cleanup also runs when the dashboard or the initial revision changes, so the old load is
  // closed before the next begins. close is returned bare, and so must work without being called
  // on history.
  useLayoutEffect(() => {
    if (!visible) return undefined;
    void history.load(initialRevisionId);
    return history.close;
  }, [history, visible, initialRevisionId]);

  // Status is checked before the selection, so loading and error take the whole body even if a
  // revision is selected. Retry asks for the same initial revision as the first load.
  function body() {
    if (status === 'loading') return <HistorySkeleton />;
    if (status === 'error') {
      return (
        <RetryBanner
          message={t('editor.historyLoadError')}
          actionLabel={t('dash.retry')}
          onPress={() => void history.load(initialRevisionId)}
        />
      );
    }
    if (!selected)
      return (
        <RevisionList
          revisions={revisions}
          more={more}
          onSelect={history.select}
          onLoadMore={history.loadMore}
        />
      );
    return (
      <RevisionDetail
        revision={selected}
        context={{ orgId, dashboardId, query }}
        rollingBack={rollingBack}
        onRollback={history.confirmRollback}
        onOpenDetail={openWidgetDetail}
      />
    );
  }

  // Title and back button both follow the selection. Going back clears it, which returns to the
  // list; on the list there is no back button.
  return (
    <Sheet
      card
      contentPanning
      name="dashboard_history"
      visible={visible}
      onClose={props.onClose}
      title={
        selected
          ? t('editor.historyRevisionTitle', { number: selected.number })
          : t('editor.historyTitle')
      }
      backgroundColor={colors.bg}
      onBack={selected ? () => history.select(null) : undefined}
      modalHost={host}
    >
      {/* Keyed, so that each view starts at its top. */}
      <SheetScroll
        key={selected?.id}
        scrollEnabled={status !== 'loading'}
        contentContainerStyle={styles.body}
      >
        {body()}
      </SheetScroll>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: {
    width: '100%',
    maxWidth: 1000,
    alignSelf: 'center',
    padding: 16,
    paddingBottom: 36,
    gap: 12,
  },
});
