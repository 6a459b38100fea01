import type { Assignment } from '@/api/agent/assignment';

/** How often the service checks an event assignment's data. */
export const DETECTOR_EVERY_MS = 300_000;
/** The least progress that is shown, so that a track never looks empty. */
export const MIN_SHOWN = 0.04;

/** The present wait, in epoch milliseconds; null where the time is unknown. */
export type Wait = { start: number | null; end: number | null };

export type ScheduleBounds = Wait & {
  event: boolean;
  active: boolean;
  /** The last check or run. */
  last: number | null;
  /** The service is preparing a run. */
  building: boolean;
  /** Building, or due. */
  working: boolean;
};

export function scheduleBounds(assignment: Assignment, now: number): ScheduleBounds {
  const event = assignment.wake.kind === 'event';
  const active = assignment.status === 'active';
  const building = active && assignment.running;
  const last = (event ? parse(assignment.checked_at) : null) ?? parse(assignment.last_run_at);
  const { start, end } = event
    ? { start: last, end: last === null ? null : last + DETECTOR_EVERY_MS }
    : { start: last ?? parse(assignment.created_at), end: parse(assignment.next_run_at) };
  const working = building || (active && (end === null ? event : now >= end));
  return { event, active, last, start, end, building, working };
}

export function progressAt(start: number | null, end: number | null, now: number): number {
  if (start === null || end === null || end <= start) return 0;
  return Math.min(1, Math.max(0, (now - start) / (end - start)));
}

export function shownProgress(start: number | null, end: number | null, now: number): number {
  return MIN_SHOWN + (1 - MIN_SHOWN) * progressAt(start, end, now);
}

function parse(time: string | null): number | null {
  const ms = Date.parse(time ?? '');
  return Number.isNaN(ms) ? null : ms;
}
