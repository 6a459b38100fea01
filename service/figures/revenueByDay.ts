/*
 * Adds up revenue for each day of the period; null figures give an empty list.
 */
import type { Figures } from './figures.ts';
import { sum } from './venueDay.ts';

export function revenueByDay(figures: Figures | null) {
  return (figures?.period.spans ?? []).map(({ day }) => ({
    day,
    revenue: sum(figures?.days ?? [], (sold) => (sold.day === day ? sold.revenue : 0)),
  }));
}
