/*
 * Turns one `Figures` object into ready slides in its language, and into the line for the foot of
 * a deck. Revenue by venue and by time and the bestselling goods are worked out first, and the
 * slides then draw on these shared lists, so a headline names the same peak or leader as its
 * figure and note. Measures are functions over a list of day records, which lets one function
 * serve both the period and the days it is compared with. Amounts keep the raw number beside the
 * formatted text, as bar lengths need the one and labels the other.
 */
import type { Figures } from '../figures/figures.ts';
import { sum, type VenueDay } from '../figures/venueDay.ts';
import { createFormatter } from '../formatter.ts';
import { fill } from '../language.ts';
import { comparedWith } from '../widgets/compare.ts';
import { WORDS } from '../widgets/words.ts';
import type { Amount, Slide } from './deck.ts';
import { SALES_PHRASES } from './salesPhrases.ts';

/**
 * Follows the keys of the returned object, so a slide added there gets its id here by itself. That
 * works because the object is checked with `satisfies`: a `Record<string, Slide>` return type
 * would widen the ids to any string.
 */
export type SalesSlideId = keyof ReturnType<typeof salesSlides>;

/** Whose figures a deck shows, and of which days. */
export function deckFooter(orgName: string, { period: { spans }, language }: Figures): string {
  // Spans hold only days that have begun, so a month under way ends at its latest such day.
  // Without spans the `flatMap` leaves no date, and the `Set` below writes a one-day period as one
  // date, not as a range.
  const ends = [spans[0], spans.at(-1)].flatMap((span) => span?.day ?? []);
  return `${orgName} · ${[...new Set(ends)].map(createFormatter(language).date).join(' – ')}`;
}

/** The slides that a sales report can have, from the figures that the dashboards show. */
export function salesSlides(figures: Figures) {
  const { trade, venues, days, before, period, language } = figures;
  const { t, money, whole, percent, change, weekday, longWeekday } = createFormatter(language);
  const phrase = (name: keyof typeof SALES_PHRASES, values = {}) =>
    fill(t(SALES_PHRASES[name]), values);
  const revenue = (of: VenueDay[]) => sum(of, (day) => day.revenue);
  const checks = (of: VenueDay[]) => sum(of, (day) => day.checks);
  const guests = (of: VenueDay[]) => sum(of, (day) => day.guests);
  const newGuests = (of: VenueDay[]) => sum(of, (day) => day.newGuests);
  // A relative change: 120 against 100 gives 0.2.
  const trend = (measure: (of: VenueDay[]) => number) =>
    change(measure(days) / measure(before) - 1);
  const basis = t(comparedWith(figures));
  // `measure` gets the whole list, not one record, so that a ratio is taken over totals. Days with
  // 300 from 3 checks and 100 from 2 give a bill of 400 / 5 = 80, where the mean of the daily
  // bills would be 75.
  const metric = (
    label: string,
    measure: (of: VenueDay[]) => number,
    format: (value: number) => string,
  ) => ({
    label,
    text: format(measure(days)),
    change: trend(measure),
  });
  const takings = (label: string, value: number): Amount => ({ label, value, text: money(value) });
  // Sorts a copy: `overTime` must stay in order of time for its columns while its peak is looked
  // up. Equal values keep their order.
  const ranked = <Item extends Amount>(items: Item[]) =>
    items.toSorted((a, b) => b.value - a.value);
  const shareOf = (item?: Amount) => percent((item?.value ?? 0) / revenue(days));

  // Records are matched by object identity, so they must refer to the very objects in `venues`.
  const byVenue = ranked(
    venues.map((venue) => takings(venue.name, revenue(days.filter((day) => day.venue === venue)))),
  );
  // One day gets a column for each distinct hour, added up over the venues. A longer period gets
  // one for each day, and beyond seven days the label is the day of the month: 2026-07-09 becomes
  // 09.
  const hours = days.flatMap((day) => day.hours);
  const overTime =
    period.spans.length > 1
      ? period.spans.map(({ day }) => ({
          ...takings(
            period.spans.length > 7 ? day.slice(8) : weekday(day),
            revenue(days.filter((other) => other.day === day)),
          ),
          name: longWeekday(day),
        }))
      : [...new Set(hours.map(({ hour }) => hour))]
          .sort((a, b) => a - b)
          .map((hour) => ({
            ...takings(
              String(hour),
              sum(hours, (other) => (other.hour === hour ? other.revenue : 0)),
            ),
            name: `${hour}:00–${hour + 1}:00`,
          }));
  // In a tie the earliest wins. Without any hours there is no peak, hence the optional access
  // below.
  const [peak] = ranked(overTime);
  const goods = ranked(
    trade.goods.map(({ name }, index) => {
      // `sold` is matched to `trade.goods` by position, so the index must be used before ranking
      // changes the order.
      const value = sum(days, (day) => day.sold[index] ?? 0);
      return { label: t(name), value, text: whole(value) };
    }),
  ).slice(0, 5);
  // Both are the same venue if there is just one. The last comes from the full list, so with more
  // than five venues it is not among the bars.
  const [leader, last] = [byVenue[0], byVenue.at(-1)];
  const plan = percent(revenue(days) / sum(days, (day) => day.plan));
  const channel = (name: keyof VenueDay['takings']) => sum(days, (day) => day.takings[name]);
  const delivery = takings(t(WORDS.delivery), channel('delivery'));

  return {
    summary: {
      title: phrase('summary'),
      headline: phrase('revenueTrend', { change: trend(revenue), basis }),
      figure: {
        kind: 'metrics',
        items: [
          metric(t(WORDS.revenue), revenue, money),
          metric(t(WORDS.checks), checks, whole),
          metric(t(WORDS.bill), (of) => revenue(of) / checks(of), money),
        ],
      },
      note: phrase('plan', { plan }),
    },
    time: {
      title: phrase('busyTimes'),
      headline: phrase('peak', { peak: peak?.name }),
      figure: { kind: 'columns', items: overTime },
      note: phrase('peakNote', { share: shareOf(peak) }),
    },
    venues: {
      title: phrase('locations'),
      headline: phrase('leader', { leader: leader?.label }),
      figure: { kind: 'ranking', items: byVenue.slice(0, 5) },
      note: phrase('leaderNote', {
        leaderShare: shareOf(leader),
        last: last?.label,
        lastShare: shareOf(last),
      }),
    },
    goods: {
      title: phrase('bestsellers'),
      headline: phrase('orderedMost', { item: goods[0]?.label }),
      figure: { kind: 'ranking', items: goods },
      note: phrase('bestsellersNote'),
    },
    actions: {
      title: phrase('nextSteps'),
      headline: phrase('threeSteps'),
      figure: {
        kind: 'steps',
        items: [
          phrase('addStaff', { peak: peak?.name }),
          phrase('daytimeOffer', { last: last?.label }),
          phrase('checkStock', { item: goods[0]?.label }),
        ],
      },
      note: phrase('stepsNote'),
    },
    guests: {
      title: t(trade.guests),
      headline: phrase('trafficTrend', { change: trend(guests), basis }),
      figure: {
        kind: 'metrics',
        items: [
          metric(phrase('inAll'), guests, whole),
          metric(phrase('firstVisits'), newGuests, whole),
          metric(phrase('cameBack'), (of) => guests(of) - newGuests(of), whole),
        ],
      },
      note: phrase('guestsNote', { share: percent(newGuests(days) / guests(days)) }),
    },
    channels: {
      title: phrase('channels'),
      headline: phrase('deliveryShare', { share: shareOf(delivery) }),
      figure: {
        kind: 'ranking',
        items: ranked([
          takings(t(WORDS.hall), channel('hall')),
          delivery,
          takings(t(WORDS.pickup), channel('pickup')),
        ]),
      },
      note: phrase('channelsNote'),
    },
  } satisfies Record<string, Slide>;
}
