export type PeriodKind = 'day' | 'week' | 'month' | 'custom';

/** The kind of a widget's `period_type`. */
export function periodKindOf(type: string | undefined): PeriodKind {
  return type === 'day' || type === 'week' || type === 'month' ? type : 'custom';
}

/** The phone's layout of a widget, or that of a wide window. */
export type WidgetSurface = 'mobile' | 'desktop';

/** The calendar dates of a period: a day inside it, or the first and the last day of a custom one. */
export type PeriodDates = { target_date?: string; date_start?: string; date_end?: string };

export type PeriodParams = PeriodDates & { period: PeriodKind };

/** The dates alone, in the order in which a query names them. */
export function periodDates({ target_date, date_start, date_end }: PeriodDates): PeriodDates {
  return { target_date, date_start, date_end };
}

/** Equal for two records that name the same period. */
export function periodKey({ period, target_date, date_start, date_end }: PeriodParams): string {
  return [period, target_date, date_start, date_end].join('|');
}
