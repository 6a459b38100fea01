/*
 * Brings live bindings and demo sources to one shape, so that a list or detail screen needn't know
 * which it shows. A live binding is matched with its system, given a number where labels don't
 * tell bindings apart, and given sync figures while it loads. A demo source takes the same fields
 * from its own simple record, with null or an empty list where it has nothing to offer.
 */
import type { RefreshCapability, SourceFeed, SourceProblem } from '@/api/data/connection';
import type { SystemEntry } from '../catalogue/systemEntry';
import { systemFor } from '../catalogue/systemFor';
import { systemById } from '../catalogue/systems';
import type { DemoSource } from './demoSources';
import type { PointConnection, SourceStatus } from './pointConnection';
import { historyAggregate, syncEtaMinutes, syncPercent } from './progress';
import { bindingOrdinals } from './sourceName';

export type SourceSync = { percent: number | null; year: string | null; etaMinutes: number | null };

/** A live binding or a demo source, ready for a row or the detail screen. */
export type SourceItem = {
  pluginId: string;
  /** The system's id for a demo source. */
  bindingId: string;
  sys: SystemEntry;
  status: SourceStatus;
  lastSyncAt: string | null;
  problem: SourceProblem | null;
  /**
   * A live item holds just the point it was built for; a demo item holds all points of its source.
   */
  pointIds: string[];
  /** Only while history is loading. */
  sync: SourceSync | null;
  feeds: SourceFeed[];
  storage: { mode: string } | null;
  refresh: RefreshCapability | null;
  label: string | null;
  /**
   * Null when the label, or being the sole binding of its system, is enough to tell it apart.
   */
  ordinal: number | null;
};

export function systemForConnection(
  { pluginId, title, category }: PointConnection,
  systems: SystemEntry[],
): SystemEntry {
  // An entry from the given list wins. Otherwise one is made from the connection itself, with the
  // plugin id standing in for an empty title.
  return (
    systems.find(({ id }) => id === pluginId) ??
    systemFor({ id: pluginId, title: title || pluginId, category })
  );
}

/** The items of all bindings of one point. */
export function liveSourceItems(
  bindings: PointConnection[],
  systems: SystemEntry[],
  pointId: string,
): SourceItem[] {
  // Numbers depend on the other bindings in the list, so pass the point's full list: a filtered
  // one could number the same binding differently.
  const ordinals = bindingOrdinals(bindings);
  return bindings.map((binding) =>
    liveToSourceItem(
      binding,
      systemForConnection(binding, systems),
      pointId,
      ordinals.get(binding.bindingId) ?? null,
    ),
  );
}

export function demoSourceItems(sources: DemoSource[]): SourceItem[] {
  return sources.flatMap((source) => {
    // A source whose id finds no system is dropped, as a row can't be drawn without one.
    const sys = systemById(source.systemId);
    return sys ? [mockToSourceItem(source, sys)] : [];
  });
}

function liveToSourceItem(
  binding: PointConnection,
  sys: SystemEntry,
  pointId: string,
  ordinal: number | null,
): SourceItem {
  const {
    pluginId,
    bindingId,
    status,
    lastSyncAt,
    problem,
    progress,
    provides,
    storage,
    refresh,
    label,
  } = binding;
  // Tied to the status, not to the phase: a binding that needs action has status `error` and gets
  // no sync figures even if its history is still loading.
  const sync =
    status === 'syncing' && progress
      ? {
          percent: syncPercent(progress),
          year: historyAggregate([progress]).year,
          etaMinutes: syncEtaMinutes(progress),
        }
      : null;
  return {
    pluginId,
    bindingId,
    sys,
    status,
    lastSyncAt,
    problem,
    pointIds: [pointId],
    sync,
    feeds: provides,
    storage,
    refresh,
    label,
    ordinal,
  };
}

function mockToSourceItem(source: DemoSource, sys: SystemEntry): SourceItem {
  const { done = 0, total = 0 } = source.backfill ?? {};
  // The sync time is counted back from now at each call, so it moves with the clock. A backfill of
  // 240 out of 1970 days reads about 12.2 percent; a full or absent one gives no sync.
  return {
    pluginId: source.systemId,
    bindingId: source.systemId,
    sys,
    status: source.status,
    lastSyncAt: new Date(Date.now() - source.lastSyncMin * 60_000).toISOString(),
    problem: null,
    pointIds: source.pointIds,
    sync:
      done < total
        ? { percent: (done / total) * 100, year: source.historyFrom, etaMinutes: null }
        : null,
    feeds: [],
    storage: null,
    refresh: null,
    label: null,
    ordinal: null,
  };
}

/** The first few titles and a count of the rest: "A, B, C +2". */
export function insideText(titles: string[], fallback: string, most = 4): string {
  // Blank titles go first, so they neither take up a place nor add to the count.
  const named = titles.map((title) => title.trim()).filter(Boolean);
  const rest = named.length > most ? ` +${named.length - most}` : '';
  // The fallback applies when the joined text and the count are both empty, because `+` binds
  // tighter than `||`.
  return named.slice(0, most).join(', ') + rest || fallback;
}
