import type { ActivityItem } from '@/api/organisation/activity';
import { chatDayLabel } from '@/i18n/dates';
import { dayKey } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { activityGroup, viewSeconds, type ActivityGroup } from './events';

export const SESSION_GAP_MS = 1_800_000;
const LIVE_SESSION_MS = 300_000;
const WEEK_MS = 604_800_000;

/** A run of events without a pause longer than `SESSION_GAP_MS`. */
export type ActivitySession = {
  id: string;
  start: string;
  end: string;
  /** Newest first. */
  items: ActivityItem[];
  minutes: number;
  /** Without the events of the group `app`, as in `counts`. */
  eventCount: number;
  counts: Partial<Record<ActivityGroup, number>>;
  live: boolean;
};

export type ActivityDay<Session> = {
  key: string;
  label: string;
  sessions: Session[];
  visits: number;
  minutes: number;
};

const timeOf = (item: ActivityItem) => Date.parse(item.occurred_at);

/** Newest first. Events with an unreadable time are left out. */
export function groupSessions(
  items: readonly ActivityItem[],
  now = serviceDate(),
): ActivitySession[] {
  const sorted = items
    .filter((item) => !Number.isNaN(timeOf(item)))
    .sort((a, b) => timeOf(a) - timeOf(b));
  const runs: Run[] = [];
  for (const item of sorted) {
    const [run] = runs;
    if (run && timeOf(item) - timeOf(run.items[0]) <= SESSION_GAP_MS) run.items.unshift(item);
    else runs.unshift({ first: item, items: [item] });
  }
  return runs.map((run) => sessionOf(run, now));
}

type Run = { first: ActivityItem; items: [newest: ActivityItem, ...older: ActivityItem[]] };

function sessionOf({ first, items }: Run, now: Date): ActivitySession {
  const [last] = items;
  const endMs = Math.max(...items.map((item) => timeOf(item) + viewSeconds(item) * 1000));
  const length = endMs - timeOf(first);
  const groups = items.map(({ kind }) => activityGroup(kind)).filter((group) => group !== 'app');
  const counts: ActivitySession['counts'] = {};
  for (const group of groups) counts[group] = (counts[group] ?? 0) + 1;
  return {
    id: first.occurred_at,
    start: first.occurred_at,
    // `toJSON` gives null for an absurd dwell time, where `toISOString` would throw.
    end: (endMs > timeOf(last) && new Date(endMs).toJSON()) || last.occurred_at,
    items,
    minutes: length === 0 ? 0 : Math.max(1, Math.round(length / 60_000)),
    eventCount: groups.length,
    counts,
    live: now.getTime() - timeOf(last) <= LIVE_SESSION_MS,
  };
}

/** A session belongs to the day on which it started. */
export function groupSessionsByDay<Session extends ActivitySession>(
  sessions: readonly Session[],
  now = serviceDate(),
): ActivityDay<Session>[] {
  const days = new Map<string, ActivityDay<Session>>();
  for (const session of sessions) {
    const start = new Date(session.start);
    const key = dayKey(start.getFullYear(), start.getMonth(), start.getDate());
    const day = days.get(key) ?? {
      key,
      label: chatDayLabel(start, now),
      sessions: [],
      visits: 0,
      minutes: 0,
    };
    day.sessions.push(session);
    day.visits += 1;
    day.minutes += session.minutes;
    days.set(key, day);
  }
  return [...days.values()];
}

/** Visits in the last seven days; a lower bound unless the loaded pages reach back that far. */
export function weekVisits(
  sessions: readonly ActivitySession[],
  hasMore: boolean,
  now = serviceDate(),
) {
  const cutoff = now.getTime() - WEEK_MS;
  const starts = sessions.map(({ start }) => Date.parse(start));
  return {
    count: starts.filter((start) => start >= cutoff).length,
    exact: !hasMore || starts.some((start) => start <= cutoff),
  };
}
