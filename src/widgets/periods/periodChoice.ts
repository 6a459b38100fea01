import type { PeriodKind } from '@/api/dashboards/period';
import type { RangeDraft } from '@/dashboards/rangeChoice';
import { dayKey, type DayParts } from '@/lib/calendar/dayKey';
import {
  customPeriodSelection,
  periodWeeks,
  weekAgo,
  type PeriodMonth,
  type PeriodWeek,
} from '@/lib/calendar/periods';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { sameJson } from '@/lib/state/store';

/** The selection of each period tab. Each keeps its own while another is active. */
export type PeriodChoice = {
  tab: PeriodKind;
  dayKey: string;
  week: PeriodWeek;
  month: PeriodMonth;
  /** Cleared as soon as a day is picked from the calendar. */
  presetId: string | null;
  draft: RangeDraft;
};

export const NOTHING_PICKED: RangeDraft = { start: null, end: null };

export function firstChoice(today: DayParts): PeriodChoice {
  return {
    tab: 'day',
    dayKey: dayKey(today.y, today.m, today.d),
    week: weekAgo(0, today),
    month: { year: today.y, month: today.m },
    presetId: 'last7',
    draft: NOTHING_PICKED,
  };
}

/** The choice on a new day: what was current moves along, what was picked stays. */
export function choiceOnNewDay(choice: PeriodChoice, before: DayParts, today: DayParts) {
  const [old, current] = [firstChoice(before), firstChoice(today)];
  const wasThisWeek = choice.week.id === old.week.id;
  const sameWeek = periodWeeks(today).find(({ startKey }) => startKey === choice.week.startKey);
  return {
    ...choice,
    dayKey: choice.dayKey === old.dayKey ? current.dayKey : choice.dayKey,
    // Weeks are named by how long ago they were.
    week: wasThisWeek || !sameWeek ? current.week : sameWeek,
    month: sameJson(choice.month, old.month) ? current.month : choice.month,
  };
}

export function periodSelection(choice: PeriodChoice, today: DayParts): PeriodSelection {
  const { week, month } = choice;
  switch (choice.tab) {
    case 'day':
      return { period: 'day', dayKey: choice.dayKey };
    case 'week':
      return { period: 'week', anyDayKeyInWeek: week.endKey };
    case 'month':
      return { period: 'month', ...month };
    case 'custom':
      return customPeriodSelection(choice.draft, choice.presetId, today);
  }
}
