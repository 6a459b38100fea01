/*
 * Turns an assignment and a given moment into the texts and flags of its schedule. scheduleBounds
 * settles the times and the state first, and the helpers choose their wording from that one
 * result, so tone, caption and value can't contradict each other. The moment is passed down rather
 * than read again, which keeps a single call consistent and testable.
 */
import type { Assignment } from '@/api/agent/assignment';
import { fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { shortDate } from '../../labels/timeLabels';
import {
  DETECTOR_EVERY_MS,
  scheduleBounds,
  type ScheduleBounds,
  type Wait,
} from './scheduleBounds';

const MINUTE_MS = 60_000;
const HOUR_MS = 3_600_000;

export type ScheduleModel = Wait & {
  tone: 'live' | 'idle' | 'paused' | 'broken';
  title: string;
  subtitle: string | null;
  lastLabel: string;
  lastValue: string;
  nextLabel: string | null;
  /** Null hides the track's right end. */
  nextValue: string | null;
  /**
   * Needs both ends of the wait, since progress can't be measured with either one unknown.
   */
  moving: boolean;
  working: boolean;
};

export function scheduleModel(assignment: Assignment, now: number): ScheduleModel {
  const bounds = scheduleBounds(assignment, now);
  const { event, active, last, start, end, working } = bounds;
  const broken = assignment.broken_reason;
  // Null here also removes the caption. A paused assignment still gets the paused label as its
  // value, while a draft shows neither.
  const next = active ? nextWake(bounds, now) : null;
  return {
    tone: toneOf(bounds, broken !== null),
    title: event ? t('agent.asgTlAlways') : assignment.wake.text,
    subtitle: broken ?? (event ? t('agent.asgAlways') : null),
    lastLabel: t('agent.asgLastRun'),
    lastValue: last === null ? t('agent.asgTlNotYet') : momentLabel(last, now),
    nextLabel: next === null ? null : nextCaption(bounds),
    nextValue: assignment.status === 'paused' ? t('agent.asgPausedLabel') : next,
    start,
    end,
    moving: active && start !== null && end !== null,
    working,
  };
}

/** "yesterday at 09:00" */
export function momentLabel(at: number, now: number): string {
  const date = new Date(at);
  const time = fmtTime24(date);
  // Counts calendar days, negative for the future: at 22:30, a moment two hours ahead gives -1 and
  // reads as tomorrow.
  const daysAgo = calendarDaysAgo(date, new Date(now));
  if (daysAgo === 0) return t('agent.asgTlAt', { time });
  if (daysAgo === 1) return t('agent.asgTlYesterdayAt', { time });
  if (daysAgo === -1) return t('agent.asgTlTomorrowAt', { time });
  return t('agent.asgTlDayAt', { day: shortDate(date, new Date(now)), time });
}

function toneOf({ active, event }: ScheduleBounds, isBroken: boolean): ScheduleModel['tone'] {
  // Comes before the broken check, so an assignment that is both paused and broken shows as
  // paused.
  if (!active) return 'paused';
  if (isBroken) return 'broken';
  return event ? 'live' : 'idle';
}

function nextCaption({ building, event }: ScheduleBounds): string {
  if (building) return t('agent.asgTlNowLabel');
  return t(event ? 'agent.asgTlNextCheck' : 'agent.asgTlNextRun');
}

function nextWake({ building, working, event, end }: ScheduleBounds, now: number): string | null {
  if (building) return t('agent.asgTlBuilding');
  // Also covers a time that is already due, and an event never checked or run. Past this line a
  // known end lies after `now`, so the minutes below are at least 1.
  if (working) return t('agent.asgTlNow');
  if (end === null) return null;
  // The service's clock may be ahead of ours, but a check is never further away than its period.
  const left = event ? Math.min(end - now, DETECTOR_EVERY_MS) : end - now;
  // 59.5 minutes round up to "in 60 min", while a full 60 switch to the clock time. An event's
  // wait is capped at 5 minutes, so it is always given in minutes.
  return left < HOUR_MS
    ? t('agent.asgTlIn', { n: Math.ceil(left / MINUTE_MS) })
    : momentLabel(end, now);
}
