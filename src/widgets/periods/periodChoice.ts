import type { PeriodKind } from '../../api/dashboards/period';
import type { RangeDraft } from '../../dashboards/rangeChoice';
import {
  customPeriodSelection,
  REFERENCE_DAY,
  REFERENCE_KEY,
  weekAgo,
  type PeriodMonth,
  type PeriodWeek,
} from '../../lib/calendar/periods';
import type { PeriodSelection } from '../../lib/calendar/periodSelection';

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

export const FIRST_CHOICE: PeriodChoice = {
  tab: 'day',
  dayKey: REFERENCE_KEY,
  week: weekAgo(0),
  month: { year: REFERENCE_DAY.y, month: REFERENCE_DAY.m },
  presetId: 'last7',
  draft: NOTHING_PICKED,
};

export function periodSelection(choice: PeriodChoice): PeriodSelection {
  const { week, month } = choice;
  switch (choice.tab) {
    case 'day':
      return { period: 'day', dayKey: choice.dayKey };
    case 'week':
      return { period: 'week', anyDayKeyInWeek: week.endKey };
    case 'month':
      return { period: 'month', ...month };
    case 'custom':
      return customPeriodSelection(choice.draft, choice.presetId);
  }
}
