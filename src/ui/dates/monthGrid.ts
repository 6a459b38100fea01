import { dayKey, dayKeyOrd, weekdayIndex } from '@/lib/calendar/dayKey';

/** The selectable and selected days, by day key. */
export type DayChoice = {
  mode: 'single' | 'range';
  selected?: string | null;
  rangeStart?: string | null;
  rangeEnd?: string | null;
  /** Later days are disabled. */
  maxKey: string;
  minKey?: string | null;
};

export type MonthDay = {
  day: number;
  key: string;
  disabled: boolean;
  picked: boolean;
  /** Strictly between the two ends of a range. */
  inRange: boolean;
};

/** The weeks of a month from Monday to Sunday, null where a place belongs to another month. */
export function monthWeeks(year: number, month: number, choice: DayChoice) {
  const { mode, selected } = choice;
  const [first, last, start, end] = [
    choice.minKey,
    choice.maxKey,
    choice.rangeStart,
    choice.rangeEnd,
  ].map((key) => (key == null ? null : dayKeyOrd(key)));

  function dayAt(day: number): MonthDay {
    const key = dayKey(year, month, day);
    const ord = dayKeyOrd(key);
    const ranged = mode === 'range';
    return {
      day,
      key,
      disabled: ord > (last ?? Infinity) || ord < (first ?? -Infinity),
      picked: ranged ? ord === start || ord === end : key === selected,
      inRange: ranged && start != null && end != null && ord > start && ord < end,
    };
  }

  const lead = weekdayIndex(new Date(year, month, 1));
  const length = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: Math.ceil((lead + length) / 7) }, (_week, week) =>
    Array.from({ length: 7 }, (_place, place) => {
      const day = week * 7 + place - lead + 1;
      return day < 1 || day > length ? null : dayAt(day);
    }),
  );
}
