import type { PeriodKind } from '@/api/dashboards/period';
import { rangeChoiceLabel, rangeChoiceSelection, type RangeChoice } from '@/dashboards/rangeChoice';
import { fmtMonthYear } from '@/i18n/dates';
import { fmtDayFull, fmtDays, fmtRangeDates } from '@/i18n/periodDates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo, dateFromKey, type DayParts } from '@/lib/calendar/dayKey';
import { customPeriodSelection, customPreset, weekAgo } from '@/lib/calendar/periods';
import type { CustomPeriod, PeriodSelection } from '@/lib/calendar/periodSelection';
import { getReferenceDay, isAnotherDay } from '@/lib/calendar/referenceDay';
import type { PeriodChoice } from './periodChoice';

/** The dashboard context passed to the AI editor and other screens opened from it. */
export type DashboardQuery = PeriodQuery & { dashboard: string; org: string };

export type PeriodQuery = {
  period: PeriodKind;
  /** Names the period within its kind; see `dashboardQueryToSelection`. */
  token: string;
  label: string;
  /** Of a custom period only. */
  days?: number;
};

export function periodQuery(choice: PeriodChoice, today = getReferenceDay()): PeriodQuery {
  const { dayKey, week, month, draft } = choice;
  switch (choice.tab) {
    case 'day':
      return { period: 'day', token: dayKey, label: fmtDayFull(dayKey) };
    case 'week':
      return { period: 'week', token: week.id, label: fmtDays(week.startKey, week.endKey) };
    case 'month': {
      const token = `${month.year}-${month.month}`;
      return { period: 'month', token, label: fmtMonthYear(month.month, month.year) };
    }
    case 'custom': {
      const { start, end } = draft;
      if (start && end) return rangeQuery({ startKey: start, endKey: end }, fmtDays(start, end));
      const { id, labelKey } = customPreset(choice.presetId);
      const days = lengthOf(customPeriodSelection(draft, id, today));
      return { period: 'custom', token: id, label: t(labelKey), days };
    }
  }
}

/** The same for a dashboard that is read over a range. */
export function rangeDashboardQuery(choice: RangeChoice, today: DayParts): PeriodQuery {
  const range = rangeChoiceSelection(choice, today);
  // After midnight "Today" would be the wrong name for the day that is closing.
  const label = isAnotherDay() ? fmtRangeDates(range) : rangeChoiceLabel(choice, fmtRangeDates);
  return rangeQuery(range, label);
}

type Range = Omit<CustomPeriod, 'period'>;

function rangeQuery(range: Range, label: string): PeriodQuery {
  const token = `${range.startKey}|${range.endKey}`;
  return { period: 'custom', token, label, days: lengthOf(range) };
}

function lengthOf({ startKey, endKey }: Range): number {
  return calendarDaysAgo(dateFromKey(startKey), dateFromKey(endKey)) + 1;
}

/** The period that a query is about. */
export function dashboardQueryToSelection({
  period,
  token,
}: Pick<DashboardQuery, 'period' | 'token'>): PeriodSelection {
  switch (period) {
    case 'day':
      return { period, dayKey: token };
    case 'week':
      // Weeks are named by how long ago they were: "w3".
      return { period, anyDayKeyInWeek: weekAgo(Number(token.slice(1)) || 0).endKey };
    case 'month': {
      const [first = 0, second] = token.split('-').map(Number);
      // Older queries name a month of the present year by its number alone.
      return second === undefined
        ? { period, year: getReferenceDay().y, month: first }
        : { period, year: first, month: second };
    }
    default: {
      const [start = '', end] = token.split('|');
      return end === undefined
        ? customPeriodSelection({ start: null, end: null }, token)
        : { period: 'custom', startKey: start, endKey: end };
    }
  }
}
