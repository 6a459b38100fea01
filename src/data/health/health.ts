/*
 * Reduces the state of each source to one of four kinds and derives from them what the screens
 * show. Source items are first converted to health sources; these feed the organisation's totals,
 * the attention filter, the grouped lists and a point's one-line status. Severity decides which
 * source speaks for a point, while "needs attention" covers only late and broken ones, so loading
 * is never counted as a problem. The functions are pure and leave their inputs unchanged.
 */
import type { SourceProblem } from '@/api/data/connection';
import type { Translate } from '@/i18n/translate';
import type { SystemEntry } from '../catalogue/systemEntry';
import type { SysName } from '../catalogue/systemTexts';
import type { SourceStatus } from '../connections/pointConnection';
import type { SourceItem } from '../connections/sourceItem';
import { problemStatusKey } from '../status/problems';

/**
 * Comparisons rely on the order of these numbers: a higher one wins when a single source has to
 * stand for several.
 */
export const SEVERITY = { ok: 0, sync: 1, stale: 2, bad: 3 } as const;

export type HealthKind = keyof typeof SEVERITY;

export type HealthSource = {
  /** Unique within a point. */
  key: string;
  pluginId: string;
  sys: SystemEntry;
  kind: HealthKind;
  /** Of the history; only for "sync". */
  percent: number | null;
  problem: SourceProblem | null;
  label: string | null;
};

export type PointHealthModel = {
  id: string;
  name: string;
  city: string | null;
  currency: string;
  /** Null until the bindings have arrived. */
  sources: HealthSource[] | null;
};

/**
 * The objects count includes points without sources. Attention counts sources, not points, so one
 * point can add several.
 */
export type HealthStats = {
  objects: number;
  sources: number;
  by: Record<HealthKind, number>;
  attention: number;
  /**
   * Loading doesn't affect the level: with only "sync" and "ok" sources it stays "ok".
   */
  level: Exclude<HealthKind, 'sync'>;
};

export type ObjectFilter = 'all' | 'attention';
export type StatusEntry = { pointId: string; pointName: string; source: HealthSource };
export type StatusGroups = { sync: StatusEntry[]; problems: StatusEntry[] };
export type PointStatus = { tone: HealthKind | 'none'; text: string };

/**
 * Being a Record over SourceStatus, it stops compiling when a status is added without a kind.
 */
const KINDS: Record<SourceStatus, HealthKind> = {
  error: 'bad',
  stale: 'stale',
  syncing: 'sync',
  active: 'ok',
};

export function toHealthSource({
  bindingId,
  pluginId,
  sys,
  status,
  sync,
  problem,
  label,
}: SourceItem): HealthSource {
  // Capped at 99 so that later rounding can't show 100% for a source that is still syncing: 99.7
  // becomes 99. Zero is kept, since only null and undefined are turned into null.
  const percent = status === 'syncing' && sync?.percent != null ? Math.min(99, sync.percent) : null;
  return { key: bindingId, pluginId, sys, kind: KINDS[status], percent, problem, label };
}

function needsAttention({ kind }: HealthSource): boolean {
  return kind === 'stale' || kind === 'bad';
}

/** The earliest of the most severe. */
export function worstSource(sources: HealthSource[]): HealthSource | null {
  // The strict comparison keeps the earlier source on a tie: of stale A, bad B and bad C, B is
  // returned. An empty list gives null.
  return sources.reduce<HealthSource | null>(
    (worst, source) => (!worst || SEVERITY[source.kind] > SEVERITY[worst.kind] ? source : worst),
    null,
  );
}

export function summarize(perPoint: HealthSource[][]): HealthStats {
  const sources = perPoint.flat();
  const by = { ok: 0, sync: 0, stale: 0, bad: 0 };
  for (const { kind } of sources) by[kind] += 1;
  const level = by.bad > 0 ? 'bad' : by.stale > 0 ? 'stale' : 'ok';
  return {
    objects: perPoint.length,
    sources: sources.length,
    by,
    attention: by.stale + by.bad,
    level,
  };
}

/**
 * A filter is offered only where it helps: something needs attention and there are at least three
 * points to choose from.
 */
export function filtersVisible({ attention, objects }: HealthStats): boolean {
  return attention > 0 && objects >= 3;
}

export function applyFilter(cards: PointHealthModel[], filter: ObjectFilter): PointHealthModel[] {
  // "all" returns the same array, not a copy. Under "attention", points whose sources are still
  // null drop out, because the optional call yields undefined.
  return filter === 'all' ? cards : cards.filter(({ sources }) => sources?.some(needsAttention));
}

export function statusGroups(cards: PointHealthModel[]): StatusGroups {
  const entries = cards.flatMap(({ id, name, sources }) =>
    (sources ?? []).map((source) => ({ pointId: id, pointName: name, source })),
  );
  const ofKind = (kind: HealthKind) => entries.filter(({ source }) => source.kind === kind);
  // Broken sources come before late ones; within a kind the order of the cards and of their
  // sources is kept.
  return { sync: ofKind('sync'), problems: [...ofKind('bad'), ...ofKind('stale')] };
}

/** The short status of a source that needs attention. */
export function attentionText({ kind, problem }: HealthSource, t: Translate): string {
  // Lateness has a fixed text and ignores the problem field; otherwise the problem picks the text,
  // and it may be null.
  return t(kind === 'stale' ? 'mng.src.statusDelay' : problemStatusKey(problem));
}

export function pointStatusText(
  sources: HealthSource[],
  t: Translate,
  sysName: SysName,
): PointStatus {
  const worst = worstSource(sources);
  if (!worst) return { tone: 'none', text: t('mng.data.stNone') };
  const { kind: tone, percent } = worst;
  const name = sysName(worst.sys);
  if (tone === 'ok') return { tone, text: t('mng.data.stOk') };
  if (tone === 'sync') {
    const text =
      percent === null
        ? t('mng.data.stSyncing', { name })
        : t('mng.data.stSyncingPct', { name, pct: Math.round(percent) });
    return { tone, text };
  }
  // The worst source is "stale" or "bad" by now, so it is in the count itself and is subtracted:
  // three such sources give n = 2, a single one gives 0 and the text without "more".
  const n = sources.filter(needsAttention).length - 1;
  const key = n > 0 ? 'mng.data.stProblemMore' : 'mng.data.stProblem';
  return { tone, text: t(key, { status: attentionText(worst, t), name, n }) };
}

/** Equal in everything that a point's card shows. */
export function sameSources(a: HealthSource[] | null, b: HealthSource[] | null): boolean {
  // Two nulls are equal, but null and an empty list are not: the first is waiting, the second has
  // no sources.
  if (!a || !b) return a === b;
  // The system entry is compared by identity, so an equal entry in a new object counts as a
  // change. Of the problem only the kind is compared, and the order of the sources matters.
  const fields = ['key', 'pluginId', 'sys', 'kind', 'percent', 'label'] as const;
  const same = (one: HealthSource, other?: HealthSource) =>
    fields.every((field) => one[field] === other?.[field]) &&
    one.problem?.kind === other?.problem?.kind;
  return a.length === b.length && a.every((source, index) => same(source, b[index]));
}
