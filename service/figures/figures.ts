import type { Language } from '../language.ts';
import { createPeriod, type RequestedPeriod, type Period } from './period.ts';
import type { Trade, Venue } from './trade.ts';
import { venueDay, type VenueDay } from './venueDay.ts';

/** Everything that the widgets of one dashboard draw from. */
export type Figures = {
  trade: Trade;
  venues: Venue[];
  period: Period;
  /** One record per venue and day; sums over them always agree with each other. */
  days: VenueDay[];
  /** The same for the period to compare with. */
  before: VenueDay[];
  now: number;
  language: Language;
};

/** Null when these points have nothing to show for these days. */
export function readFigures(
  trade: Trade | null,
  pointIds: string[],
  asked: RequestedPeriod,
  now: number,
  language: Language,
): Figures | null {
  const venues = trade?.venues.filter(({ pointId }) => pointIds.includes(pointId)) ?? [];
  if (!trade || venues.length === 0) return null;
  const period = createPeriod(asked, now);
  const read = (spans: Period['spans']) =>
    spans.flatMap((span) => venues.map((venue) => venueDay(trade, venue, span)));
  const days = read(period.spans);
  if (days.length === 0) return null;
  return { trade, venues, period, days, before: read(period.before), now, language };
}
