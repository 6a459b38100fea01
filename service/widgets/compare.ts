import type { Figures } from '../figures/figures.ts';
import { sum, type VenueDay } from '../figures/venueDay.ts';
import type { Phrase } from '../language.ts';
import { WORDS } from './words.ts';

type Pick = (day: VenueDay) => number;

export type Compared = { days: VenueDay[]; before: VenueDay[] };

/** How much more than in the period before, as a share of it. */
export function growth({ days, before }: Compared, pick: Pick): number {
  return sum(days, pick) / sum(before, pick) - 1;
}

/** The same, of the quotient of two sums: an average bill, a share of costs. */
export function growthOf({ days, before }: Compared, pick: Pick, per: Pick): number {
  return ratio(days, pick, per) / ratio(before, pick, per) - 1;
}

export function ratio(days: VenueDay[], pick: Pick, per: Pick): number {
  const divisor = sum(days, per);
  return divisor === 0 ? 0 : sum(days, pick) / divisor;
}

/** The figures of a single venue. */
export function ofVenue({ days, before }: Compared, pointId: string): Compared {
  const here = ({ venue }: VenueDay) => venue.pointId === pointId;
  return { days: days.filter(here), before: before.filter(here) };
}

/** Says what a change is measured against. */
export function comparedWith({ period }: Figures): Phrase {
  if (period.days.length === 1) return WORDS.weekAgo;
  if (period.type === 'week') return WORDS.weekBefore;
  return period.type === 'month' ? WORDS.monthBefore : WORDS.earlier;
}
