import { dayKey, keyFromDate, weekdayIndex, type DayParts } from './dayKey';
import type { CustomPeriod } from './periodSelection';
import { getReferenceDay } from './referenceDay';

/** The periods that a dashboard can be read over, counted from one day. */

export type PeriodWeek = { id: string; startKey: string; endKey: string };
export type PeriodMonth = { year: number; month: number };

/** The ranges that end on the reference day. */
export const CUSTOM_PERIOD_PRESETS = [
  { id: 'last7', labelKey: 'dash.presetLast7', firstKey: (today) => dayBefore(today, 6) },
  { id: 'last30', labelKey: 'dash.presetLast30', firstKey: (today) => dayBefore(today, 29) },
  { id: 'quarter', labelKey: 'dash.presetQuarter', firstKey: (today) => dayBefore(today, 89) },
  { id: 'ytd', labelKey: 'dash.presetYtd', firstKey: ({ y }) => dayKey(y, 0, 1) },
] as const satisfies { id: string; labelKey: string; firstKey: (today: DayParts) => string }[];

/** The week so many weeks ago, from Monday to Sunday; its last day may be yet to come. */
export function weekAgo(weeks: number, today = getReferenceDay()): PeriodWeek {
  const daysSinceSunday = weekdayIndex(new Date(today.y, today.m, today.d)) - 6 + 7 * weeks;
  return {
    id: `w${weeks}`,
    startKey: dayBefore(today, daysSinceSunday + 6),
    endKey: dayBefore(today, daysSinceSunday),
  };
}

/** Those on offer, the present week first. */
export function periodWeeks(today: DayParts): PeriodWeek[] {
  return Array.from({ length: 30 }, (_, weeks) => weekAgo(weeks, today));
}

/** The present month first; by default back to the last December. */
export function periodMonths({ y, m }: DayParts, count = m + 2): PeriodMonth[] {
  return Array.from({ length: count }, (_, ago) => {
    const first = new Date(y, m - ago, 1);
    return { year: first.getFullYear(), month: first.getMonth() };
  });
}

/** The first preset where the id is none of them. */
export function customPreset(id: string | null) {
  return CUSTOM_PERIOD_PRESETS.find((preset) => preset.id === id) ?? CUSTOM_PERIOD_PRESETS[0];
}

/** The days picked from the calendar; while one of them is missing, those of the preset. */
export function customPeriodSelection(
  { start, end }: { start: string | null; end: string | null },
  presetId: string | null,
  today = getReferenceDay(),
): CustomPeriod {
  if (start && end) return { period: 'custom', startKey: start, endKey: end };
  return {
    period: 'custom',
    startKey: customPreset(presetId).firstKey(today),
    endKey: dayBefore(today, 0),
  };
}

/** Counted by the calendar: a day on which the clocks change has no 24 hours. */
function dayBefore({ y, m, d }: DayParts, days: number): string {
  return keyFromDate(new Date(y, m, d - days));
}
