import { dayNumber, weekday, type Day, type Span } from './period.ts';
import { seededRandom, split, jitter } from './random.ts';
import type { Good, Trade, Venue } from './trade.ts';

export const CHANNELS = ['hall', 'delivery', 'pickup'] as const;

export type Channel = (typeof CHANNELS)[number];

/** One venue's sales in one day, or in its elapsed part. Every total is a sum of these. */
export type VenueDay = {
  venue: Venue;
  day: Day;
  hours: { hour: number; checks: number; revenue: number }[];
  /** How many of each good of the trade, in its order. */
  sold: number[];
  checks: number;
  revenue: number;
  foodCost: number;
  guests: number;
  newGuests: number;
  orders: Record<Channel, number>;
  takings: Record<Channel, number>;
  /** What the month's plan asks of these hours. */
  plan: number;
};

export function venueDay(trade: Trade, venue: Venue, { day, until }: Span): VenueDay {
  const busy = trade.hours[weekday(day) > 4 ? 'weekend' : 'working'].map((weight, hour) => {
    const open = hour >= venue.opens && hour < venue.closes;
    // Rain or a football match is felt everywhere at once.
    return open ? weight * jitter(0.2, day, hour) * jitter(0.16, venue.pointId, day, hour) : 0;
  });
  const elapsed = share(busy, until);
  const usual = usualChecks(trade, venue, day);
  const checks = Math.round(usual * dailyFactor(venue, day) * elapsed);
  const sold = trade.goods.map((good, index) =>
    Math.round(checks * trade.itemsPerCheck * demand(trade, good, index, venue, day)),
  );
  const revenue = sum(sold, (count, index) => count * priceOf(trade, index));
  const hours = busy.map((weight, hour) => (hour < until ? weight : 0));
  const checksByHour = split(checks, hours);
  // Breakfast is cheap, dinner is not.
  const revenueByHour = split(
    revenue,
    hours.map((weight, hour) => weight * (0.7 + 0.025 * hour)),
  );
  const delivery = venue.delivery * jitter(0.25, 'delivery', venue.pointId, day);
  const pickup = venue.pickup * jitter(0.3, 'pickup', venue.pointId, day);
  const shares = [1 - delivery - pickup, delivery, pickup];
  const orders = channels(split(checks, shares));
  const guests = Math.round(orders.hall * trade.guestsPerCheck * jitter(0.06, 'guests', day));
  return {
    venue,
    day,
    hours: checksByHour
      .map((count, hour) => ({ hour, checks: count, revenue: revenueByHour[hour] ?? 0 }))
      .filter(({ hour }) => hour >= venue.opens && hour < Math.min(until, venue.closes)),
    sold,
    checks,
    revenue,
    foodCost: sum(sold, (count, index) => count * (trade.goods[index]?.cost ?? 0)),
    guests,
    newGuests: Math.round(guests * 0.36 * jitter(0.2, 'new', venue.pointId, day)),
    orders,
    takings: channels(split(revenue, shares)),
    plan: Math.round(expectedRevenue(trade, venue, day) * elapsed),
  };
}

/** What a day of this kind usually brings. */
export function expectedRevenue(trade: Trade, venue: Venue, day: Day): number {
  return usualChecks(trade, venue, day) * averageBill(trade);
}

/** Expected checks before random variation; the business grows a little every month. */
function usualChecks(trade: Trade, venue: Venue, day: Day): number {
  const months = (dayNumber(day) - dayNumber('2026-01-01')) / 30.4;
  return venue.checks * (trade.weekdays[weekday(day)] ?? 1) * 1.004 ** months;
}

function dailyFactor(venue: Venue, day: Day): number {
  // Now and then a venue has a bad day: a power cut, a closed street.
  const broken = seededRandom('trouble', venue.pointId, day) < 0.03 ? 0.62 : 1;
  const season = Math.sin(
    dayNumber(day) / 17 + seededRandom('season', venue.pointId) * 2 * Math.PI,
  );
  return (1 + 0.07 * season) * jitter(0.08, 'luck', venue.pointId, day) * broken;
}

/** The share of a good among everything sold; tastes drift over the weeks, each good in its own rhythm. */
function demand(trade: Trade, good: Good, index: number, venue: Venue, day: Day): number {
  const phase = seededRandom('taste', index) * 2 * Math.PI;
  const drift = 1 + 0.22 * Math.sin(dayNumber(day) / 19 + phase);
  const weight = good.weight * drift * jitter(0.18, 'good', index, venue.pointId, day);
  return weight / sum(trade.goods, (other) => other.weight);
}

function averageBill(trade: Trade): number {
  const weights = sum(trade.goods, ({ weight }) => weight);
  return (trade.itemsPerCheck * sum(trade.goods, (good) => good.weight * good.price)) / weights;
}

const priceOf = (trade: Trade, index: number) => trade.goods[index]?.price ?? 0;

const share = (weights: number[], until: number) =>
  sum(weights.slice(0, until), (weight) => weight) / sum(weights, (weight) => weight);

const channels = ([hall = 0, delivery = 0, pickup = 0]: number[]) => ({ hall, delivery, pickup });

export function sum<T>(list: readonly T[], value: (item: T, index: number) => number): number {
  return list.reduce((total, item, index) => total + value(item, index), 0);
}
