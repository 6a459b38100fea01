/*
 * Turns an assignment and a moment into what its countdown shows. The bounds from scheduleBounds
 * choose between a working phase, which has texts alone, and a waiting phase, which adds tiles, a
 * spoken form and the bounds themselves. The clock is not read here, so the caller moves the
 * countdown on by passing a later `now`.
 */
import type { Assignment } from '@/api/agent/assignment';
import { fmtDateFull, fmtTime24, weekdayFull } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { splitCountdown } from '../schedule/countdown';
import { DETECTOR_EVERY_MS, scheduleBounds } from '../schedule/scheduleBounds';

const CAPTIONS = {
  d: 'agent.cdDays',
  h: 'agent.cdHours',
  m: 'agent.cdMinutes',
  s: 'agent.cdSeconds',
} as const;

type Tile = { unit: string; value: string; caption: string };

type Model = { caption: string; note: string } & (
  | { phase: 'working' }
  | { phase: 'waiting'; tiles: Tile[]; spoken: string; start: number | null; end: number }
);

export function isCountingDown({ status, broken_reason }: Assignment): boolean {
  return status === 'active' && !broken_reason;
}

export function countdownTiles(ms: number): Tile[] {
  // The leading tile keeps its natural width and later ones are padded to two digits: 3 and 5
  // become "3" and "05". `spoken` below passes each value through Number, so it reads 5 and not
  // 05.
  return splitCountdown(ms, 2).map(({ unit, n }, index) => ({
    unit,
    value: String(n).padStart(index === 0 ? 1 : 2, '0'),
    caption: t(CAPTIONS[unit]),
  }));
}

export function threadCountdownModel(assignment: Assignment, now: number): Model {
  const { event, start, end, working } = scheduleBounds(assignment, now);
  // Past this check `end` is a number later than `now`, so the tiles get a positive duration.
  if (end === null || working || end <= now) {
    const caption = t(assignment.running ? 'agent.cdBuilding' : 'agent.asgCountdownNow');
    return { phase: 'working', caption, note: t('agent.cdBuildingNote') };
  }
  const tiles = countdownTiles(end - now);
  const date = new Date(end);
  return {
    phase: 'waiting',
    caption: t(event ? 'agent.cdNextCheckIn' : 'agent.cdFirstIn'),
    note: event
      ? t('agent.cdEventNote', { n: DETECTOR_EVERY_MS / 60_000 })
      : [weekdayFull(date), fmtDateFull(date, new Date(now)), fmtTime24(date)].join(', '),
    tiles,
    spoken: tiles.map(({ value, caption }) => `${Number(value)} ${caption}`).join(' '),
    start,
    end,
  };
}
