/*
 * Decides what a dashboard shows while a change job runs, for the period on screen: placeholders
 * for coming widgets, cards being rewritten, and a busy or attention mark. Everything is computed
 * from the job's items and the ids already in the feed, with no state of its own.
 */
import type { ActiveChangeJob, ChangeJobItem } from '@/api/dashboards/dashboardChanges';
import type { PeriodKind } from '@/api/dashboards/period';
import { isChanged } from '../cards/jobProgress';

const isBuilding = ({ status }: ChangeJobItem) =>
  status === 'pending' || status === 'running' || status === 'ready';

/**
 * An item without a period type fits every period.
 */
const isOnPeriod = ({ period_type }: { period_type?: PeriodKind | null }, period: PeriodKind) =>
  !period_type || period_type === period;

/** The placeholders that a job puts into the feed, and the cards that it is rewriting. */
export function selectBuildingWidgets(
  items: readonly ChangeJobItem[],
  period: PeriodKind,
  feedIds: readonly string[],
) {
  // A published widget keeps its placeholder until the feed has loaded it.
  const isOnItsWay = ({ status, widget_id }: ChangeJobItem) =>
    status === 'done' && Boolean(widget_id) && !feedIds.includes(widget_id ?? '');
  // Not filtered by period: the ids alone tell which cards are being rewritten.
  const updating = items.filter((item) => item.action === 'update' && isBuilding(item));
  return {
    creating: items.filter(
      (item) =>
        isChanged(item) &&
        item.action !== 'update' &&
        isOnPeriod(item, period) &&
        (isBuilding(item) || isOnItsWay(item)),
    ),
    updatingIds: new Set(updating.flatMap(({ widget_id }) => widget_id ?? [])),
  };
}

/**
 * The items decide when there are some; the job's own period type counts only while the list is
 * still empty.
 */
export function changeJobOnPeriod(job: ActiveChangeJob, period: PeriodKind): boolean {
  return job.items.length > 0
    ? job.items.some((item) => isOnPeriod(item, period))
    : isOnPeriod(job, period);
}

export function changeJobIndicator(
  job: ActiveChangeJob | null,
  period: PeriodKind,
): 'attention' | 'busy' | null {
  if (!job || !changeJobOnPeriod(job, period)) return null;
  return job.status === 'awaiting_answer' ? 'attention' : 'busy';
}
