/*
 * Derives readiness, percentages, the starting year and the remaining time from ingestion
 * progress. The functions keep no state and depend on `phase` first, since the day counts may be
 * absent or may already be full before the load ends.
 */
import type { IngestionProgress } from '@/api/data/connection';

/** Whether the recent data, which is loaded first, can be used already. */
export function priorityReady({ phase, priority }: IngestionProgress): boolean {
  // Progress without a `priority` part counts as ready once detection is over.
  return phase !== 'detecting' && (!priority || priority.done);
}

export function finishedWithGaps({ phase, errors }: IngestionProgress): boolean {
  return phase === 'done' && Boolean(errors?.length);
}

export function priorityPct(progress: IngestionProgress): number {
  if (priorityReady(progress)) return 100;
  const { priority, phase } = progress;
  if (priority && priority.days_total > 0)
    return percentOf(priority.days_done, priority.days_total);
  // Reached when there are no days to divide by; detection shows a small fixed share instead of an
  // empty bar.
  return phase === 'detecting' ? 6 : 0;
}

/** The history of several bindings taken together, and the year in which it starts. */
export function historyAggregate(entries: IngestionProgress[]): {
  pct: number;
  year: string | null;
} {
  // Entries without a day total are left out of the sums, though their starting year still counts
  // below.
  const histories = entries.flatMap(({ history }) => (history?.days_total ? [history] : []));
  const done = histories.reduce((sum, { days_done }) => sum + days_done, 0);
  const total = histories.reduce((sum, { days_total }) => sum + days_total, 0);
  const years = entries.flatMap(({ history_from }) =>
    history_from ? [history_from.slice(0, 4)] : [],
  );
  // Long histories weigh more: 100 of 200 days with 0 of 50 gives 40, not 25. Four-digit years
  // sort correctly as text.
  return { pct: total > 0 ? percentOf(done, total) : 0, year: years.sort()[0] ?? null };
}

/** Null while unknown; never 100 before the load has finished. */
export function syncPercent(progress: IngestionProgress | null): number | null {
  if (!progress || progress.phase === 'detecting') return null;
  if (progress.phase === 'done') return 100;
  const { history } = progress;
  if (!history || history.days_total <= 0) return null;
  return Math.min(99, percentOf(history.days_done, history.days_total));
}

export function syncEtaMinutes(progress: IngestionProgress | null): number | null {
  if (!progress || ['detecting', 'done'].includes(progress.phase)) return null;
  return progress.history?.eta_minutes ?? null;
}

/**
 * Callers must rule out a zero total first: 0 / 0 is NaN, which the clamping wouldn't remove.
 */
function percentOf(done: number, total: number): number {
  return Math.min(100, Math.max(0, (done / total) * 100));
}
