/** The selected period. Days are day keys and months count from 0; see `dayKey`. */
export type PeriodSelection =
  | { period: 'day'; dayKey: string }
  /** The week, from Monday to Sunday, that the day lies in. */
  | { period: 'week'; anyDayKeyInWeek: string }
  | { period: 'month'; year: number; month: number }
  | CustomPeriod;

/** From the first day to the last, both included. */
export type CustomPeriod = { period: 'custom'; startKey: string; endKey: string };
