/*
 * Keeps the demo's connected sources in one shared store, which starts empty when the API is
 * enabled. Changes replace the array instead of altering it: a source is added or given another
 * point, its simulated backfill is moved on, or it is removed altogether. A source is found by its
 * `systemId`, so the list must hold one entry per system.
 */
import { createStore } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import type { SourceStatus } from './pointConnection';

export type DemoSource = {
  /** A built-in id. */
  systemId: string;
  pointIds: string[];
  status: SourceStatus;
  /**
   * Minutes before now, not a moment in time.
   */
  lastSyncMin: number;
  historyFrom: string;
  /** In days. */
  backfill?: { done: number; total: number };
};

/** How long the demo pretends to check a connection. */
export const DEMO_PROBE_MS = 2400;

const DEMO_YEAR = 2026;
const EVERYWHERE = ['p1', 'p2', 'p3'];

const DEMO_SOURCES: DemoSource[] = [
  {
    systemId: 'iiko',
    pointIds: EVERYWHERE,
    status: 'active',
    lastSyncMin: 12,
    historyFrom: '2019',
    backfill: { done: 240, total: 1970 },
  },
  {
    systemId: 'reviews-yandex',
    pointIds: ['p1', 'p2'],
    status: 'error',
    lastSyncMin: 2880,
    historyFrom: '2021',
  },
  {
    systemId: 'reviews-2gis',
    pointIds: EVERYWHERE,
    status: 'active',
    lastSyncMin: 34,
    historyFrom: '2021',
  },
  {
    systemId: 'weather',
    pointIds: EVERYWHERE,
    status: 'active',
    lastSyncMin: 41,
    historyFrom: '2019',
  },
];

/** Survives logout: like the demo's points, it holds nothing of a real user. */
const sources = createStore(apiEnabled ? [] : DEMO_SOURCES);

export const useSources = sources.useValue;
/** @public The screens subscribe instead. */
export const getSources = sources.get;

export function connectToPoint(
  systemId: string,
  pointId: string,
  historyFrom: string,
  status: SourceStatus = 'syncing',
) {
  const known = sourceOf(systemId);
  // For a system already in the list only the points grow; `historyFrom` and `status` are ignored.
  // The set keeps a point from being listed twice.
  if (known) return patchSource(systemId, { pointIds: [...new Set([...known.pointIds, pointId])] });
  // For '2019' this is 7 years, so 2555 days to load. Text without a leading number counts as
  // 2022, which gives 1460 days.
  const years = DEMO_YEAR - (Number.parseInt(historyFrom, 10) || 2022);
  const backfill = { done: 0, total: years * 365 };
  sources.set([
    ...sources.get(),
    { systemId, pointIds: [pointId], status, lastSyncMin: 0, historyFrom, backfill },
  ]);
}

export function advanceBackfill(systemId: string, days: number) {
  // An unknown source, or one without a backfill, reads as 0 of 0 and is left alone. Near the end
  // the sum is capped: 1960 + 30 of 1970 becomes 1970. The status doesn't change here.
  const { done = 0, total = 0 } = sourceOf(systemId)?.backfill ?? {};
  if (done < total)
    patchSource(systemId, { backfill: { done: Math.min(total, done + days), total } });
}

/** From every point at once. */
export function removeSource(systemId: string) {
  sources.set(sources.get().filter((source) => source.systemId !== systemId));
}

/**
 * The merge is shallow, so a new `backfill` must carry both `done` and `total`. An unknown id
 * changes no entry.
 */
export function patchSource(systemId: string, fields: Partial<DemoSource>) {
  sources.set(
    sources
      .get()
      .map((source) => (source.systemId === systemId ? { ...source, ...fields } : source)),
  );
}

function sourceOf(systemId: string) {
  return sources.get().find((source) => source.systemId === systemId);
}
