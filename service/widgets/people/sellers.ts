/*
 * Turns venue totals into results per person: the hall checks of a venue are split among its staff
 * by jittered weights, and its average hall bill is varied for each of them.
 */
import type { Figures } from '../../figures/figures.ts';
import { jitter, split } from '../../figures/random.ts';
import { sum } from '../../figures/venueDay.ts';
import { ofVenue } from '../compare.ts';

/** Everybody who serves guests, with their checks and average check; the highest comes first. */
export function sellers(figures: Figures) {
  // Part of both jitter keys, so a person's luck is drawn once for the period, not daily.
  const firstDay = figures.period.days[0] ?? '';
  return figures.venues
    .flatMap((venue) => {
      const { pointId, staff } = venue;
      const here = ofVenue(figures, pointId).days;
      const luck = staff.map((person) => jitter(0.35, person, pointId, firstDay));
      const checks = sum(here, ({ orders }) => orders.hall);
      const served = split(checks, luck);
      const usualBill = sum(here, ({ takings }) => takings.hall) / checks;
      return staff.map((person, index) => ({
        person,
        venue,
        checks: served[index] ?? 0,
        bill: usualBill * jitter(0.11, 'bill', person, pointId, firstDay),
      }));
    })
    .sort((a, b) => b.bill - a.bill);
}
