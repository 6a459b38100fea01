/*
 * Invents sales figures for a day, a week, a month or a custom range. A seeded generator gives a
 * rough revenue, the main indicators are derived from it, and the revenue they yield is split into
 * hours, days, channels, points or dishes, so the cards of a dashboard agree up to rounding. The
 * generator keeps state: adding, removing or moving a draw changes the figures that come after it,
 * and that includes reordering object fields that draw.
 */
import { DEMO_POINT_NAMES } from '@/lib/demoPoints';
import { indexOfMax, roundTo, seededDraws, spreadThousands, wholeShares, type Draw } from './draws';

export type DemoKpi = ReturnType<typeof kpiFrom>;
export type ShareRow = { name: string; share: number; revenue: number };
export type DishRow = { name: string; revenue: number; portions: number };

const DISHES = [
  'Сет «Фирменный» XL',
  'Том-ям с креветкой',
  'Лапша удон с говядиной',
  'Боул с лососем',
  'Дим-самы (6 шт)',
  'Рамен тонкоцу',
  'Пад-тай с курицей',
  'Вок с телятиной',
  'Суп фо-бо',
  'Спринг-роллы',
];
const FOOD_CATEGORIES = ['Мясо и птица', 'Морепродукты', 'Овощи и зелень', 'Напитки', 'Прочее'];
/**
 * Order matters: the day's insights read delivery as the second row.
 */
const CHANNELS = ['Зал', 'Доставка', 'Самовывоз'];

export const OPENING_HOUR = 10;

/**
 * Percent with one decimal: 1,037 after 1,000 gives 3.7. The earlier value must not be 0.
 */
const percentChange = (now: number, before: number) =>
  Math.round(((now - before) / before) * 1000) / 10;

function kpiFrom(draw: Draw, roughRevenue: number, roughPrevious: number) {
  const avg = roundTo(draw(5800, 7300), 10);
  const prevAvg = roundTo(avg * draw(0.94, 1.06), 10);
  const checks = Math.round(roughRevenue / avg);
  const prevChecks = Math.round(roughPrevious / prevAvg);
  const guests = Math.round(checks * draw(1.2, 1.45));
  const prevGuests = Math.round(prevChecks * draw(1.2, 1.45));
  // Rebuilt from whole checks so that checks times average equals it exactly: a rough 700,000 with
  // an average of 6,500 gives 108 checks and 702,000.
  const revenue = checks * avg;
  return {
    revenue,
    checks,
    avg,
    guests,
    dRevenue: percentChange(revenue, prevChecks * prevAvg),
    dChecks: percentChange(checks, prevChecks),
    dAvg: percentChange(avg, prevAvg),
    dGuests: percentChange(guests, prevGuests),
  };
}

function pickTopDishes(total: number, draw: Draw): DishRow[] {
  const left = [...DISHES];
  // A picked dish is cut out of the copy, so it cannot come up twice and the shared list stays
  // complete. A draw stays below the length, so the index is valid.
  const names = [1, 2, 3, 4, 5].flatMap(() => left.splice(Math.floor(draw(0, left.length)), 1));
  let next = total * draw(0.06, 0.08);
  return names.map((name) => {
    const revenue = roundTo(next, 1000);
    // The next dish earns 12 to 32% less, which gives the falling order the list card relies on:
    // 350,000 at a factor of 0.8 is followed by 280,000.
    next *= draw(0.68, 0.88);
    return { name, revenue, portions: Math.round(revenue / draw(3800, 5200)) };
  });
}

function shareRows(names: string[], shares: number[], total: number, step: number): ShareRow[] {
  return shares.map((share, index) => ({
    name: names[index] ?? '',
    share,
    revenue: roundTo((total * share) / 100, step),
  }));
}

const pointRows = (total: number, draw: Draw) =>
  shareRows(Object.values(DEMO_POINT_NAMES), wholeShares([42, 33, 25], draw), total, 1000);

function dayInsights(kpi: DemoKpi, hours: number[], delivery: number): string[] {
  const peak = OPENING_HOUR + indexOfMax(hours);
  const verdict =
    delivery >= 32 ? 'выше обычного, проверьте упаковку на стопе' : 'в норме для этого дня недели';
  const drop = String(-kpi.dAvg).replace('.', ',');
  return [
    `Пик дня — ${peak}:00, ${Math.max(...hours)} тыс ₸: держите полную посадку кухни до ${peak + 1}:30`,
    `Доля доставки ${delivery}% — ${verdict}`,
    ...(kpi.dAvg < 0 ? [`Средний чек просел на ${drop}% — вечером не хватало позиций гриля`] : []),
  ];
}

export function dayDemo(key: string) {
  const draw = seededDraws(`day|${key}`);
  const revenue = roundTo(draw(540_000, 860_000), 1000);
  const previous = roundTo(revenue * draw(0.86, 1.12), 1000);
  const kpi = kpiFrom(draw, revenue, previous);
  const lunch = draw(0.7, 1.1);
  const evening = draw(1.1, 1.6);
  // One weight for each hour from 10 to 22. Lunch and evening scale their hours together, then a
  // separate draw varies each hour by up to 12%.
  const weights = [
    0.3,
    0.45,
    lunch,
    0.9 * lunch,
    0.5,
    0.28,
    0.4,
    0.9,
    0.85 * evening,
    evening,
    0.72 * evening,
    0.42,
    0.3,
  ].map((weight) => weight * draw(0.88, 1.12));
  const hours = spreadThousands(weights, kpi.revenue);
  // Last week has its own generator, so its draws don't shift those of the channels below.
  const drawPrevious = seededDraws(`day-prev|${key}`);
  const hoursPrev = spreadThousands(
    weights.map((weight) => weight * drawPrevious(0.75, 1.25)),
    previous,
  );
  const channels = shareRows(CHANNELS, wholeShares([60, 30, 10], draw), kpi.revenue, 100);
  return {
    kpi,
    hours,
    hoursPrev,
    channels,
    insights: dayInsights(kpi, hours, channels[1]?.share ?? 0),
  };
}

export function weekDemo(key: string) {
  const draw = seededDraws(`week|${key}`);
  const revenue = roundTo(draw(4_200_000, 5_600_000), 10_000);
  const kpi = kpiFrom(draw, revenue, roundTo(revenue * draw(0.88, 1.1), 10_000));
  const days = spreadThousands(
    [0.82, 0.9, 0.78, 0.95, 1.25, 1.5, 1.05].map((weight) => weight * draw(0.9, 1.1)),
    kpi.revenue,
  );
  return {
    kpi,
    days,
    bestIdx: indexOfMax(days),
    dishes: pickTopDishes(kpi.revenue, draw),
    points: pointRows(kpi.revenue, draw),
  };
}

export function monthDemo(key: string) {
  const draw = seededDraws(`month|${key}`);
  const revenue = roundTo(draw(17_500_000, 21_500_000), 100_000);
  const kpi = kpiFrom(draw, revenue, roundTo(revenue * draw(0.9, 1.08), 100_000));
  // Before rounding, the plan lies within 7% of the fact on either side, so a month can miss or
  // beat it, and the forecast adds up to 6%.
  return {
    kpi,
    weeks: spreadThousands(
      [0.92, 1, 0.96, 1.12].map((weight) => weight * draw(0.92, 1.08)),
      kpi.revenue,
    ),
    weekLabels: ['1–7', '8–14', '15–21', '22–30'],
    plan: roundTo(kpi.revenue * draw(0.93, 1.07), 500_000),
    fact: kpi.revenue,
    forecast: roundTo(kpi.revenue * draw(1, 1.06), 100_000),
    foodcost: wholeShares([32, 26, 18, 13, 11], draw).map((pct, index) => ({
      name: FOOD_CATEGORIES[index] ?? '',
      pct,
    })),
  };
}

/**
 * The length must be a whole number of at least 1. As part of the seed it makes 30 and 31 days
 * unrelated series, not one series with a day more.
 */
export function rangeDemo(key: string, length: number) {
  const draw = seededDraws(`range|${key}|${length}`);
  const revenue = roundTo(draw(560_000, 760_000) * length, 10_000);
  const kpi = kpiFrom(draw, revenue, roundTo(revenue * draw(0.9, 1.1), 10_000));
  const trend = draw(-0.15, 0.35);
  const weights = Array.from({ length }, (_, day) => {
    // A seven-day rhythm of up to 28% either way; day 0 gets 0.28 * sin(-1.1), about -0.25. The
    // lowest trend, wave and draw together still give a weight of about 0.56, so the floor of 0.3
    // matters only if these ranges are widened.
    const wave = 0.28 * Math.sin((2 * Math.PI * (day % 7)) / 7 - 1.1);
    return Math.max(0.3, (1 + (trend * day) / length) * (1 + wave) * draw(0.92, 1.08));
  });
  return {
    kpi,
    days: spreadThousands(weights, kpi.revenue),
    points: pointRows(kpi.revenue, draw),
    dishes: pickTopDishes(kpi.revenue, draw),
  };
}
