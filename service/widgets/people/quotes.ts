import { pick } from '../../figures/random.ts';
import type { Trade } from '../../figures/trade.ts';

/** The quoted reviews, each with the one venue that it is about on every screen. */
export const venueQuotes = ({ quotes, venues }: Trade) =>
  quotes.map((quote) => ({ ...quote, venue: pick(venues, 'quote', quote.author) }));
