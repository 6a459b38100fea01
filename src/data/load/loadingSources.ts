import type { PointConnection } from '../connections/pointConnection';
import { historyAggregate, priorityReady, syncEtaMinutes } from '../connections/progress';
import type { SourceSync } from '../connections/sourceItem';

export type LoadingSource = PointConnection & { pointIds: string[] };

/** Each binding once, with the points that it serves. */
export function loadingSources(byPoint: Map<string, PointConnection[]>): LoadingSource[] {
  const sources = new Map<string, LoadingSource>();
  for (const [pointId, connections] of byPoint) {
    for (const connection of connections) {
      const pointIds = sources.get(connection.bindingId)?.pointIds ?? [];
      sources.set(connection.bindingId, { ...connection, pointIds: [...pointIds, pointId] });
    }
  }
  return [...sources.values()];
}

/** Whether the recent data is there. A source with a problem is never ready. */
export function isReady({ status, progress }: PointConnection): boolean {
  return status !== 'error' && (!progress || priorityReady(progress));
}

/** Whether waiting is of no use: the data is there, or the user has to act first. */
export const isSettled = (source: PointConnection) => source.status === 'error' || isReady(source);

/** Whether nothing more will load by itself. */
export const isOver = ({ status, progress }: PointConnection) =>
  status === 'error' || !progress || progress.phase === 'done';

/** The history that goes on loading behind ready sources; null once all of it is there. */
export function historyLoad(sources: PointConnection[]): SourceSync | null {
  const entries = sources.flatMap((source) =>
    source.progress && isReady(source) ? [source.progress] : [],
  );
  const unfinished = entries.filter(({ phase, history }) => phase !== 'done' && history);
  if (unfinished.length === 0) return null;
  const { pct, year } = historyAggregate(entries);
  const etas = unfinished.flatMap((entry) => syncEtaMinutes(entry) ?? []);
  return { percent: Math.min(99, pct), year, etaMinutes: etas.length ? Math.max(...etas) : null };
}
