/*
 * Specs for charts that plot figures against axes, from a plain line to boxes and ranks. Several
 * share one week of figures, while others bring their own columns. data() turns columns into one
 * datum per label, and series() names the column to plot. The fields option points a chart at the
 * columns that support its series, such as the two ends of a range. The waterfall maps its rows by
 * hand, because each datum there needs a role as well as a value.
 */
import { chart, data, DAYS, MONEY, PERCENT, POINTS, series } from './build.ts';

/**
 * Each list runs in the order of DAYS, so revenue[5], 684_000, belongs to Saturday. data() copies
 * all these columns into each datum, and a chart picks out the ones that its series and fields
 * name. On each day both revenue and before lie between low and high (Monday: 412_000 and 398_000
 * within 370_000 to 440_000); keep it so, since the line chart takes low and high as its range.
 */
const week = {
  revenue: [412_000, 389_000, 431_000, 458_000, 597_000, 684_000, 622_000],
  before: [398_000, 402_000, 417_000, 429_000, 561_000, 655_000, 640_000],
  low: [370_000, 360_000, 390_000, 410_000, 530_000, 610_000, 570_000],
  high: [440_000, 430_000, 470_000, 500_000, 640_000, 730_000, 680_000],
  check: [2_450, 2_380, 2_510, 2_490, 2_870, 3_120, 3_050],
  hall: [210, 195, 224, 231, 318, 372, 340],
  delivery: [96, 102, 88, 110, 134, 128, 119],
  pickup: [41, 38, 45, 40, 52, 61, 47],
};

/**
 * Some of these figures must change together. The waterfall adds up: 3_593 - 1_142 - 864 - 420 +
 * 186 = 1_353, its total. The box columns rise from min through median to max on each day, and
 * each week of the bump chart uses the places 1 to 4 once. The waterfall rows mix strings and
 * numbers, which widens the type of their items: String() and the test on role narrow label and
 * role again, with 'delta' for a role that is neither start nor total.
 */
export const axes = [
  chart({
    kind: 'line',
    title: 'Выручка по дням',
    showLegend: true,
    data: data(DAYS, week),
    series: [series('revenue', 'Эта неделя', MONEY), series('before', 'Прошлая неделя', MONEY)],
    fields: { low: 'low', high: 'high' },
  }),
  chart({
    kind: 'area',
    title: 'Выручка за неделю',
    data: data(DAYS, week),
    series: [series('revenue', 'Выручка', MONEY)],
  }),
  chart({
    kind: 'bar',
    title: 'Заказы по каналам',
    showLegend: true,
    data: data(DAYS, week),
    series: [series('hall', 'Зал'), series('delivery', 'Доставка'), series('pickup', 'Самовывоз')],
  }),
  chart({
    kind: 'histogram',
    title: 'Сколько чеков какой суммы',
    data: data(
      ['до 1 000', '1–2 тыс.', '2–3 тыс.', '3–4 тыс.', '4–5 тыс.', '5–7 тыс.', '7 тыс. +'],
      {
        checks: [184, 412, 538, 361, 214, 127, 58],
      },
    ),
    series: [series('checks', 'Чеки')],
  }),
  chart({
    kind: 'stacked-share',
    title: 'Доли каналов',
    showLegend: true,
    data: data(DAYS, week),
    series: [series('hall', 'Зал'), series('delivery', 'Доставка'), series('pickup', 'Самовывоз')],
  }),
  chart({
    kind: 'combo',
    title: 'Выручка и план',
    showLegend: true,
    data: data(DAYS, week),
    series: [series('revenue', 'Выручка', MONEY), series('before', 'План', MONEY)],
  }),
  chart({
    kind: 'dot',
    title: 'Средний чек по точкам',
    showValues: true,
    data: data(POINTS, { check: [2_450, 2_890, 3_240, 2_310, 3_780, 1_980] }),
    series: [series('check', 'Средний чек', { kind: 'currency' })],
  }),
  chart({
    kind: 'waterfall',
    title: 'Как сложилась прибыль',
    showValues: true,
    data: [
      ['start', 'Выручка', 3_593],
      ['delta', 'Продукты', -1_142],
      ['delta', 'Зарплата', -864],
      ['delta', 'Аренда', -420],
      ['delta', 'Доставка', 186],
      ['total', 'Прибыль', 1_353],
    ].map(([role, label, value], index) => ({
      key: `d${index}`,
      label: String(label),
      role: role === 'start' || role === 'total' ? role : 'delta',
      values: { value },
    })),
    series: [series('value', 'Тысяч тенге')],
  }),
  chart({
    kind: 'scatter',
    title: 'Спрос и наценка блюд',
    data: data(['Капучино', 'Раф', 'Чизкейк', 'Сэндвич', 'Матча', 'Круассан', 'Боул', 'Лимонад'], {
      sold: [820, 340, 260, 190, 120, 470, 90, 210],
      margin: [71, 68, 54, 41, 73, 48, 38, 77],
    }),
    series: [series('margin', 'Наценка', PERCENT)],
    fields: { x: 'sold' },
    axes: {
      x: { label: 'Продано, шт.', threshold: 300 },
      y: { label: 'Наценка, %', threshold: 55 },
      quadrants: ['Загадки', 'Звёзды', 'Собаки', 'Лошадки'],
    },
  }),
  chart({
    kind: 'box',
    title: 'Время приготовления по дням',
    data: data(DAYS, {
      min: [3, 4, 3, 4, 5, 6, 5],
      q1: [6, 6, 7, 7, 9, 11, 9],
      median: [8, 9, 9, 10, 13, 15, 12],
      q3: [11, 12, 12, 14, 18, 21, 17],
      max: [17, 18, 19, 22, 27, 33, 25],
      target: [15, 15, 15, 15, 15, 15, 15],
    }),
    series: [series('median', 'Минуты', { kind: 'duration' })],
    fields: { min: 'min', q1: 'q1', median: 'median', q3: 'q3', max: 'max', target: 'target' },
  }),
  chart({
    kind: 'slope',
    title: 'Чеки в январе и феврале',
    showLegend: true,
    data: data(['Январь', 'Февраль'], { a: [1_840, 2_120], b: [1_610, 1_540], c: [1_220, 1_480] }),
    series: [series('a', 'Абая'), series('b', 'Достык'), series('c', 'Мега')],
  }),
  chart({
    kind: 'bump',
    title: 'Место точки по неделям',
    showLegend: true,
    data: data(['1–7 янв', '8–14 янв', '15–21 янв', '22–28 янв', '29 янв – 4 фев'], {
      a: [1, 1, 2, 2, 1],
      b: [2, 3, 1, 1, 2],
      c: [3, 2, 3, 4, 4],
      d: [4, 4, 4, 3, 3],
    }),
    series: [
      series('a', 'Абая'),
      series('b', 'Достык'),
      series('c', 'Мега'),
      series('d', 'Толе би'),
    ],
  }),
];
