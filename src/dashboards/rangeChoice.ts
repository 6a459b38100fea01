import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import { dayKeyOrd, keyFromDate, todayParts, weekdayIndex } from '@/lib/calendar/dayKey';
import type { CustomPeriod } from '@/lib/calendar/periodSelection';

/** The dates that a range dashboard is read over: counted from today, or picked from a calendar. */
export type RangeChoice =
  | { kind: 'preset'; preset: RangePresetId }
  | { kind: 'custom'; startKey: string; endKey: string };

/** What is picked so far. */
export type RangeDraft = { start: string | null; end: string | null };

export type RangePresetId = (typeof RANGE_PRESETS)[number]['id'];

/** In the order in which they are offered. */
export const RANGE_PRESETS = [
  { id: 'today', labelKey: 'common.today' },
  { id: 'yesterday', labelKey: 'common.yesterday' },
  { id: 'this_week', labelKey: 'dash.range.thisWeek' },
  { id: 'last_week', labelKey: 'dash.range.lastWeek' },
  { id: 'this_month', labelKey: 'dash.range.thisMonth' },
  { id: 'last_month', labelKey: 'dash.range.lastMonth' },
] as const satisfies readonly { id: string; labelKey: TextKey }[];

/** Compared by identity to tell whether the user has chosen yet. */
export const DEFAULT_RANGE_CHOICE: RangeChoice = { kind: 'preset', preset: 'today' };

export function isRangePresetId(id: unknown): id is RangePresetId {
  return RANGE_PRESETS.some((preset) => preset.id === id);
}

/** Weeks run from Monday to Sunday; the current week and month end today. */
export function rangePresetKeys(preset: RangePresetId, today = todayParts()) {
  const { y, m, d } = today;
  // Day 0 and the days below it lie in the months before.
  const day = (place: number, month = m) => keyFromDate(new Date(y, month, place));
  const monday = d - weekdayIndex(new Date(y, m, d));
  return {
    today: { startKey: day(d), endKey: day(d) },
    yesterday: { startKey: day(d - 1), endKey: day(d - 1) },
    this_week: { startKey: day(monday), endKey: day(d) },
    last_week: { startKey: day(monday - 7), endKey: day(monday - 1) },
    this_month: { startKey: day(1), endKey: day(d) },
    last_month: { startKey: day(1, m - 1), endKey: day(0) },
  }[preset];
}

export function rangeChoiceSelection(choice: RangeChoice, today = todayParts()): CustomPeriod {
  const { startKey, endKey } =
    choice.kind === 'custom' ? choice : rangePresetKeys(choice.preset, today);
  return { period: 'custom', startKey, endKey };
}

/** The preset's name, or the dates as `fmtDates` writes them. */
export function rangeChoiceLabel(
  choice: RangeChoice,
  fmtDates: (range: CustomPeriod) => string,
): string {
  if (choice.kind === 'custom') return fmtDates(rangeChoiceSelection(choice));
  const preset = RANGE_PRESETS.find(({ id }) => id === choice.preset);
  return preset ? t(preset.labelKey) : '';
}

/** What the calendar opens with. */
export function rangeChoiceDraft(choice: RangeChoice): RangeDraft {
  return choice.kind === 'custom'
    ? { start: choice.startKey, end: choice.endKey }
    : { start: null, end: null };
}

/** The second day completes a range, whichever came first; the next one begins another. */
export function nextRangePick({ start, end }: RangeDraft, day: string): RangeDraft {
  if (start === null || end !== null) return { start: day, end: null };
  return dayKeyOrd(day) < dayKeyOrd(start) ? { start: day, end: start } : { start, end: day };
}
