/*
 * Works out the answer to each kind of question from figures that are already narrowed to a period
 * and a set of venues. The four exported functions take the same arguments and return the same
 * shape, so the caller can pick one by topic. Summaries and tables hold text formatted for the
 * reader's language, whereas metrics and charts keep plain numbers. Sales are added up from daily
 * records per venue, either by day or through `byVenue`.
 */
import type {
  AnswerChartData,
  AnswerHypothesis,
  AnswerMetric,
} from '../../src/api/assistant/answer.ts';
import type { Figures } from '../figures/figures.ts';
import { sum, type VenueDay } from '../figures/venueDay.ts';
import type { Formatter } from '../formatter.ts';
import { fill } from '../language.ts';
import { comparedWith, growth, growthOf, ofVenue, ratio } from '../widgets/compare.ts';
import { soldGoods } from '../widgets/menu/soldGoods.ts';
import {
  averageStars,
  quotesOf,
  reviewCount,
  reviews as reviewsWidget,
} from '../widgets/people/reviews.ts';
import { WORDS } from '../widgets/words.ts';
import { PHRASES, SUMMARIES } from './phrases.ts';

/**
 * What depends on the asker or the time, such as caveats and evidence, is left out here and added
 * by the caller.
 */
export type Finding = {
  summary: string;
  method: string;
  metrics: Omit<AnswerMetric, 'caveats' | 'evidence_ids'>[];
  chart: AnswerChartData;
  /** With a header row. */
  table: string[][];
  hypotheses?: AnswerHypothesis[];
  /** Markdown paragraphs after the table. */
  notes?: string[];
};

const TENGE = '₸';
const takings = (day: VenueDay) => day.revenue;
const checks = (day: VenueDay) => day.checks;

/**
 * Turns a fraction into a percentage with one decimal: 0.1234 becomes 123.4, is rounded to 123 and
 * gives 12.3.
 */
function changed(share: number, figures: Figures, { t }: Formatter) {
  return {
    change_percent: Math.round(share * 1000) / 10,
    comparison_label: t(comparedWith(figures)),
  };
}

export function revenue(figures: Figures, formatter: Formatter): Finding {
  const { t, money, whole, change, date } = formatter;
  const { days, period } = figures;
  const total = sum(days, takings);
  // Follows the spans of the period, not the records, so the days keep their order and several
  // venues add up to one entry per day.
  const byDay = period.spans.map(({ day }) => {
    const here = days.filter((record) => record.day === day);
    return { label: date(day), value: sum(here, takings), checks: sum(here, checks) };
  });
  // A single day would make a chart of one point, so it is split by venue instead. The checks
  // below compare `points` with `byDay` by identity, so a copy here would give a chart by day the
  // kind and title of one by venue.
  const points = byDay.length > 1 ? byDay : byVenue(figures);
  // The sort works on a copy, since the chart and the table still need the days in order. Of equal
  // values the earlier one is named best.
  const summary = fill(t(SUMMARIES.revenue), {
    total: money(total),
    change: change(growth(figures, takings)),
    best: [...points].sort((a, b) => b.value - a.value)[0]?.label,
  });
  return {
    // A short date may end with a full stop of its own.
    summary: summary.replace(/\.+$/, '.'),
    method: t(PHRASES.salesMethod),
    metrics: [
      {
        label: t(WORDS.revenue),
        value: total,
        unit: TENGE,
        ...changed(growth(figures, takings), figures, formatter),
      },
      {
        label: t(WORDS.checks),
        value: sum(days, checks),
        ...changed(growth(figures, checks), figures, formatter),
      },
      {
        label: t(WORDS.bill),
        value: ratio(days, takings, checks),
        unit: TENGE,
        ...changed(growthOf(figures, takings, checks), figures, formatter),
      },
    ],
    chart: {
      kind: points === byDay ? 'area' : 'columns',
      title: t(points === byDay ? PHRASES.byDay : WORDS.byVenue),
      unit: TENGE,
      points: points.map(({ label, value }) => ({ label, value })),
    },
    table: [
      [t(points === byDay ? PHRASES.byDay : WORDS.byVenue), t(WORDS.revenue), t(WORDS.checks)],
      ...points.map((point) => [point.label, money(point.value), whole(point.checks)]),
    ],
  };
}

export function bestSellers(figures: Figures, formatter: Formatter): Finding {
  const { t, money, whole } = formatter;
  // Ranked by units sold, not by money: 40 coffees come before 10 steaks that earned more.
  const top = soldGoods(figures)
    .sort((a, b) => b.sold - a.sold)
    .slice(0, 5);
  // Undefined when nothing was sold; the summary then gets an empty name and zeros.
  const [leader] = top;
  return {
    summary: fill(t(SUMMARIES.bestSellers), {
      name: leader ? t(leader.name) : '',
      sold: whole(leader?.sold ?? 0),
      total: money(leader?.revenue ?? 0),
    }),
    method: t(PHRASES.salesMethod),
    metrics: top.slice(0, 2).map((good) => ({
      label: t(good.name),
      value: good.sold,
      ...changed(good.growth, figures, formatter),
    })),
    chart: {
      kind: 'bar',
      title: t(PHRASES.sold),
      points: top.map(({ name, sold }) => ({ label: t(name), value: sold })),
    },
    table: [
      [t(PHRASES.item), t(PHRASES.sold), t(WORDS.revenue)],
      ...top.map((good) => [t(good.name), whole(good.sold), money(good.revenue)]),
    ],
  };
}

/**
 * Ranks venues by revenue and, separately, by growth. With growth of 5%, -2% and 1%, the second
 * venue is the slowest, even if it earns the most. A lone venue is both best and slowest.
 */
export function comparePoints(figures: Figures, formatter: Formatter): Finding {
  const { t, money, change, percent } = formatter;
  // `byVenue` builds a new array, so sorting it in place disturbs nothing else. The next sort
  // needs a copy, because the metrics, chart and table rely on this order by revenue.
  const points = byVenue(figures).sort((a, b) => b.value - a.value);
  const [slowest] = [...points].sort((a, b) => a.growth - b.growth);
  const basis = `${slowest?.label}: ${change(slowest?.growth ?? 0)} ${t(comparedWith(figures))}`;
  return {
    summary: fill(t(SUMMARIES.comparePoints), {
      best: points[0]?.label ?? '',
      share: percent((points[0]?.value ?? 0) / sum(figures.days, takings)),
      slowest: slowest?.label ?? '',
    }),
    method: t(PHRASES.salesMethod),
    metrics: points.slice(0, 4).map((point) => ({
      label: point.label,
      value: point.value,
      unit: TENGE,
      ...changed(point.growth, figures, formatter),
    })),
    chart: {
      kind: 'donut',
      title: t(WORDS.revenue),
      unit: TENGE,
      points: points.map(({ label, value }) => ({ label, value })),
    },
    hypotheses: [{ text: t(PHRASES.slowPoint), basis }],
    table: [
      [t(WORDS.byVenue), t(WORDS.revenue), t(WORDS.bill)],
      ...points.map((point) => [
        point.label,
        money(point.value),
        money(point.value / point.checks),
      ]),
    ],
  };
}

export function reviews(figures: Figures, { t, whole, decimal }: Formatter): Finding {
  const { days, venues } = figures;
  // Taken over all records at once, not as the mean of the venues' averages, which would give a
  // venue with few reviews the same weight as a busy one.
  const rating = averageStars(days);
  const places = venues.map(({ name, pointId }) => {
    const here = ofVenue(figures, pointId).days;
    return { name, stars: averageStars(here), count: sum(here, reviewCount) };
  });
  const count = sum(days, reviewCount);
  return {
    summary: fill(t(SUMMARIES.reviews), { count: whole(count), rating: decimal(rating) }),
    method: t(PHRASES.reviewsMethod),
    metrics: [
      { label: t(PHRASES.rating), value: rating, unit: '★', precision: 1 },
      { label: t(reviewsWidget.title), value: count },
    ],
    chart: {
      kind: 'bar',
      title: t(WORDS.byVenue),
      unit: '★',
      points: places.map(({ name, stars }) => ({ label: name, value: stars })),
    },
    table: [
      [t(WORDS.byVenue), t(PHRASES.rating), t(reviewsWidget.title)],
      ...places.map(({ name, stars, count: here }) => [name, decimal(stars), whole(here)]),
    ],
    notes: quotesOf(figures)
      .slice(0, 3)
      .map(({ text, author }) => `> ${t(text)} — ${author}`),
  };
}

/**
 * Keeps the order of the venues in the figures; callers that need a ranking sort the result
 * themselves. Growth is worked out from the venue's own figures, not from the total.
 */
function byVenue(figures: Figures) {
  return figures.venues.map(({ name, pointId }) => {
    const here = ofVenue(figures, pointId);
    return {
      label: name,
      value: sum(here.days, takings),
      checks: sum(here.days, checks),
      growth: growth(here, takings),
    };
  });
}
