/*
 * Builds the API replies for data systems and their bindings: the catalogue entry, the state of a
 * binding and the progress of its history. Nothing is stored or changed here; apart from the
 * stored connection time, the dates are worked out from the clock at each call. The historyStep of
 * a binding drives both progress and freshness: 0 means that nothing has loaded yet, null that
 * loading is over. Whether a system keeps days decides its storage mode and whether a period can
 * be refreshed.
 */
import type { CatalogItem } from '../../../src/api/data/catalog.ts';
import type {
  Binding as BindingReply,
  IngestionProgress,
  SourceFeed,
} from '../../../src/api/data/connection.ts';
import { say, type Language } from '../../language.ts';
import type { Clock } from '../../world/clock.ts';
import { HISTORY_STEPS, type Binding } from './binding.ts';
import type { Feed } from './feeds.ts';
import type { System, SystemField } from './systems.ts';

export const MAX_REFRESH_DAYS = 62;
export const SECONDS_PER_DAY = 90;

/** Only cash systems reload a period, and are reconciled. */
export const keepsDays = ({ category }: System) => category === 'pos';

/**
 * Goes back in steps of 24 hours and keeps the first ten characters, the date part of the time.
 */
export const daysAgo = (clock: Clock, days: number) => clock.ago({ hours: 24 * days }).slice(0, 10);

export function catalogItem(system: System, order: number, language: Language) {
  const field = ({ key, label, secure }: SystemField) => ({
    key,
    label: say(label, language),
    secure: secure ?? false,
    required: true,
  });
  const datasets = system.feeds.map(({ title, summary }) => ({
    title: say(title, language),
    summary: say(summary, language),
  }));
  const note = say(
    {
      ru: 'Откройте филиал на карте и скопируйте адрес страницы.',
      kk: 'Филиалды картадан ашып, беттің мекенжайын көшіріңіз.',
      ky: 'Филиалды картадан ачып, барактын дарегин көчүрүңүз.',
      uz: 'Filialni xaritada oching va sahifa manzilini nusxalang.',
      en: 'Open the branch on the map and copy the page’s address.',
      tr: 'Şubeyi haritada açın ve sayfanın adresini kopyalayın.',
    },
    language,
  );
  // The visibility is only a label here. Which systems an organisation gets to see is decided by
  // visibleTo in connections.ts. Systems without credentials or a link leave those fields
  // undefined.
  return {
    id: system.id,
    title: say(system.title, language),
    category: system.category,
    order,
    geo: system.geo,
    soon: system.soon,
    custom: system.custom,
    summary: say(system.summary, language),
    provides: datasets.map(({ title }) => title),
    datasets,
    visibility: system.privateTo ? 'private' : 'public',
    credentials: system.credentials?.map(field),
    point_fields: system.link && [{ ...field(system.link), kind: 'url', note }],
    recommended_for: ['pos', 'reviews', 'context'].includes(system.category) ? ['restaurants'] : [],
    max_connections_per_source: system.limit,
  } satisfies CatalogItem;
}

export function bindingReply(binding: Binding, clock: Clock, language: Language) {
  const { id, system, pointId, problem, state } = binding;
  const updatedAt = lastSuccess(binding, clock);
  // Sent only for systems that keep days; the others get null in its place.
  const period = {
    supported: true,
    earliest: firstDay(system, clock),
    max_days: MAX_REFRESH_DAYS,
    seconds_per_day: SECONDS_PER_DAY,
  };
  // A problem outranks the state: a paused binding with a problem reports needs_action as its
  // health. The feeds have no times of their own and repeat the last success of the binding.
  return {
    id,
    point_id: pointId,
    title: binding.values.get('title') ?? null,
    connected_at: binding.connectedAt,
    needs_action: problem !== null,
    health: problem ? 'needs_action' : state,
    problem,
    freshness: { last_success_at: updatedAt, stale: state === 'stale' },
    provides: system.feeds.map((feed) => ({
      ...feedReply(feed, system, language),
      updated_at: updatedAt,
      stale: state === 'stale',
    })),
    storage: { mode: keepsDays(system) ? 'daily_reconciled' : 'replaced_snapshot' },
    refresh: {
      supported: system.id !== 'onecdt',
      running: binding.refreshing,
      period: keepsDays(system) ? period : null,
    },
  } satisfies BindingReply;
}

export function progressReply({ id, system, pointId, historyStep }: Binding, clock: Clock) {
  // A finished history counts as the full 40 steps, so its days come out complete and its
  // remaining time as 0.
  const step = historyStep ?? HISTORY_STEPS;
  const days_total = 365 * (system.historyYears ?? 0);
  // At step 10 with two years of history, days_total is 730, days_done is 182 (182.5 rounded down)
  // and 60 minutes remain. The priority part gains 7 days a step: 21 of 28 at step 3, and all 28
  // at step 4, the step at which done turns true.
  return {
    binding_id: id,
    plugin_id: system.id,
    point_id: pointId,
    phase: historyStep === null ? 'done' : step === 0 ? 'detecting' : 'history',
    priority: { done: step >= 4, days_done: Math.min(28, step * 7), days_total: 28 },
    history: {
      days_done: Math.floor((days_total * step) / HISTORY_STEPS),
      days_total,
      eta_minutes: (HISTORY_STEPS - step) * 2,
    },
    history_from: step > 0 ? firstDay(system, clock) : null,
    errors: [],
  } satisfies IngestionProgress;
}

/**
 * Counts a year as 365 days, the same as days_total does, so the two agree. A system without
 * history years gives today.
 */
function firstDay({ historyYears = 0 }: System, clock: Clock): string {
  return daysAgo(clock, 365 * historyYears);
}

function lastSuccess({ problem, state, historyStep }: Binding, clock: Clock): string | null {
  // Comes first, so a binding whose loading hasn't begun has no success time, whatever its state.
  if (historyStep === 0) return null;
  // Stale and paused bindings both report 51 hours ago, with or without a problem.
  if (state !== 'healthy') return clock.ago({ hours: 51 });
  // Rounds down to a full quarter of an hour: at 10:37 UTC the result is 10:30, or 10:00 when
  // there is a problem.
  const quarterHour = 15 * 60_000;
  // The dashboards still show today's sales, so a problem has only just begun.
  const periods = Math.floor(clock.ms() / quarterHour) - (problem ? 2 : 0);
  return new Date(periods * quarterHour).toISOString();
}

function feedReply(
  { title, summary, kind, everyMinutes }: Feed,
  system: System,
  language: Language,
): SourceFeed {
  const feed = {
    title: say(title, language),
    summary: say(summary, language),
    kind,
    every_minutes: everyMinutes,
  };
  // Snapshot feeds have no history, so they go out without history days, windows or the reconciled
  // mark.
  if (kind === 'snapshot') return feed;
  return {
    ...feed,
    history_days: 365 * (system.historyYears ?? 0),
    windows: [
      { days: 2, every_minutes: everyMinutes },
      { days: 30, at_utc: '22:30', weekday: 0 },
    ],
    reconciled: keepsDays(system),
  };
}
