import type { Figures } from '../figures/figures.ts';
import { shift, weekday, type Day, type Span } from '../figures/period.ts';
import { sum, type VenueDay } from '../figures/venueDay.ts';
import type { Formatter } from '../formatter.ts';
import type { Phrase } from '../language.ts';
import { TENGE, type Datum } from './chart.ts';
import { WORDS } from './words.ts';

/** What was sold in one hour of the day, and on how many days it was seen. */
export type Hour = VenueDay['hours'][number] & { days: number };

const LONG_PERIOD = 45;

/** What was sold in each hour from opening to closing, over all these days. */
export function byHour(sold: VenueDay[]): Hour[] {
  const all = sold.flatMap(({ day, hours }) => hours.map((hour) => ({ ...hour, day })));
  const hours = [...new Set(all.map(({ hour }) => hour))].sort((a, b) => a - b);
  return hours.map((hour) => {
    const same = all.filter((one) => one.hour === hour);
    return {
      hour,
      checks: sum(same, ({ checks }) => checks),
      revenue: sum(same, ({ revenue }) => revenue),
      days: new Set(same.map(({ day }) => day)).size,
    };
  });
}

/** The days of the period, or its weeks when it is long: each with what was sold then and in the period before. */
export function timeBuckets({ period, days, before }: Figures) {
  const step = period.days.length > LONG_PERIOD ? 7 : 1;
  const starts = period.days
    .map((day) => (step === 7 ? shift(day, -weekday(day)) : day))
    .filter((day, index, all) => all.indexOf(day) === index);
  return starts.map((start) => {
    const indexes = period.spans.flatMap(({ day }, index) =>
      day >= start && day < shift(start, step) ? [index] : [],
    );
    const soldOn = (spans: Span[], sold: VenueDay[]) => {
      const wanted = new Set<Day | undefined>(indexes.map((index) => spans[index]?.day));
      return sold.filter(({ day }) => wanted.has(day));
    };
    return {
      // The first week may have begun before the period.
      start: period.days.find((day) => day >= start) ?? start,
      days: soldOn(period.spans, days),
      before: soldOn(period.before, before),
    };
  });
}

/** The lines of a timeline; over a long period the one from before would only hide this one. */
export function timelineSeries({ period }: Figures, { t }: Formatter, name: Phrase, tone?: string) {
  const now = { id: 'now', label: t(name), field: 'now', format: TENGE, ...(tone && { tone }) };
  const before = {
    id: 'before',
    label: t(WORDS.before),
    field: 'before',
    format: TENGE,
    tone: 'muted',
  };
  return period.days.length > 7 ? [now] : [now, before];
}

/** A value over the hours of a single day or over the days of a longer period, beside the one before. */
export function timeline(
  figures: Figures,
  { date, weekday: weekdayName }: Formatter,
  value: (sold: { checks: number; revenue: number }) => number,
): Datum[] {
  const { period, days, before } = figures;
  if (period.days.length === 1) {
    const earlier = byHour(before);
    return byHour(days).map((sold) => {
      const same = earlier.find(({ hour }) => hour === sold.hour);
      const values = { now: value(sold), before: same ? value(same) : null };
      return { key: `h${sold.hour}`, label: `${sold.hour}:00`, values };
    });
  }
  const total = (sold: VenueDay[]) =>
    sold.length === 0
      ? null
      : value({
          checks: sum(sold, ({ checks }) => checks),
          revenue: sum(sold, ({ revenue }) => revenue),
        });
  return timeBuckets(figures).map(({ start, days: sold, before: earlier }) => ({
    key: start,
    label: period.days.length <= 7 ? weekdayName(start) : date(start),
    values: { now: total(sold), before: total(earlier) },
  }));
}
