/*
 * Specs for charts of flows, links, rings, spreads and several measures at once. The sankey,
 * network and chord data have no separate fields for their ends: a label such as "Сайт → Доставка
 * → Абая" carries the names, joined by an arrow or a plus, so the spelling of a name must match
 * wherever it recurs. The violin's columns rise from min through check to max on each day. The
 * returns of the small multiples hold a null on Tuesday, so a gap occurs among the good figures
 * too.
 */
import { chart, data, DAYS, MONEY, POINTS, series } from './build.ts';

/**
 * Twelve labels, from 9:00 at index 0 to 20:00 at index 11. The stream, horizon and ridgeline
 * charts pair their columns with them by position, so each list there holds twelve figures: the 84
 * of friday stands at index 10, which is 19:00. A list that is too short would end in nulls, and
 * figures past the twelfth would be dropped. Changing the length here therefore means changing the
 * lists of all three charts. The horizon figures are differences, so they go below zero, as the
 * -14 of series a does at 14:00.
 */
const HOURS = Array.from({ length: 12 }, (_, index) => `${9 + index}:00`);
/** Check totals, ascending: mostly small ones, with a few large. */
const CHECKS = [
  980, 1_240, 1_450, 1_520, 1_620, 1_780, 1_850, 1_960, 2_010, 2_100, 2_240, 2_320, 2_380, 2_450,
  2_540, 2_650, 2_760, 2_890, 3_010, 3_120, 3_380, 3_500, 3_640, 3_910, 4_150, 4_620, 5_200, 6_100,
];

/** Flows, rings, bands, spreads and panels. */
export const relations = [
  chart({
    kind: 'sankey',
    title: 'Откуда и куда идут заказы',
    data: data(
      [
        'Сайт → Доставка → Абая',
        'Приложение → Доставка → Достык',
        'Приложение → Самовывоз → Абая',
        'Касса → Зал → Мега',
      ],
      { orders: [420, 610, 180, 940] },
    ),
    series: [series('orders', 'Заказы')],
  }),
  chart({
    kind: 'network',
    title: 'Что берут вместе',
    data: data(
      [
        'Капучино + Круассан',
        'Капучино + Чизкейк',
        'Раф + Чизкейк',
        'Лимонад + Сэндвич',
        'Капучино + Сэндвич',
      ],
      { together: [310, 190, 95, 120, 84] },
    ),
    series: [series('together', 'Вместе')],
  }),
  chart({
    kind: 'chord',
    title: 'Перемещения между складами',
    data: data(
      ['Абая → Достык', 'Достык → Мега', 'Мега → Абая', 'Толе би → Абая', 'Достык → Толе би'],
      {
        boxes: [42, 31, 18, 27, 12],
      },
    ),
    series: [series('boxes', 'Коробки')],
  }),
  chart({
    kind: 'sunburst',
    title: 'Расходы',
    data: data(['Продукты', 'Зарплата', 'Аренда', 'Реклама', 'Прочее'], {
      cost: [1_142_000, 864_000, 420_000, 150_000, 98_000],
    }),
    series: [series('cost', 'Расходы', MONEY)],
  }),
  chart({
    kind: 'radial-bar',
    title: 'План на месяц',
    data: data(['Выручка', 'Чеки', 'Новые гости'], { done: [94, 88, 63], max: [100, 100, 100] }),
    series: [series('done', 'Выполнено', { kind: 'percent' })],
    fields: { max: 'max' },
  }),
  chart({
    kind: 'radar',
    title: 'Когда заказывают',
    showLegend: true,
    data: data(['Утро', 'День', 'Вечер', 'Ночь'], {
      hall: [320, 410, 260, 40],
      delivery: [90, 240, 380, 170],
    }),
    series: [series('hall', 'Зал'), series('delivery', 'Доставка')],
  }),
  chart({
    kind: 'stream',
    title: 'Заказы по часам',
    showLegend: true,
    data: data(HOURS, {
      hall: [58, 64, 41, 52, 88, 79, 46, 38, 44, 57, 62, 41],
      delivery: [12, 16, 21, 38, 54, 47, 26, 22, 31, 49, 63, 52],
      pickup: [34, 28, 17, 14, 22, 19, 12, 11, 16, 21, 18, 9],
    }),
    series: [series('hall', 'Зал'), series('delivery', 'Доставка'), series('pickup', 'Самовывоз')],
  }),
  chart({
    kind: 'horizon',
    title: 'Гости против обычного дня',
    showLegend: true,
    data: data(HOURS, {
      a: [12, 18, 24, 9, -6, -14, -9, 4, 11, 19, 26, 15],
      b: [-8, -12, -4, 6, 14, 21, 17, 9, -3, -10, -15, -7],
      c: [5, 9, 14, 22, 31, 27, 16, 8, 3, -5, -9, -4],
    }),
    series: [series('a', 'Абая'), series('b', 'Достык'), series('c', 'Мега')],
  }),
  chart({
    kind: 'ridgeline',
    title: 'Когда приходят гости',
    showLegend: true,
    data: data(HOURS, {
      week: [62, 74, 38, 31, 66, 58, 27, 22, 30, 46, 33, 12],
      friday: [48, 59, 36, 34, 61, 57, 34, 38, 55, 79, 84, 41],
      weekend: [14, 38, 66, 88, 97, 91, 74, 62, 58, 66, 52, 24],
    }),
    series: [series('week', 'Будни'), series('friday', 'Пятница'), series('weekend', 'Выходные')],
  }),
  chart({
    kind: 'violin',
    title: 'Разброс чека по дням',
    data: data(DAYS, {
      min: [980, 890, 1_020, 950, 1_100, 1_240, 1_180],
      q1: [1_790, 1_710, 1_850, 1_820, 2_040, 2_260, 2_190],
      check: [2_450, 2_380, 2_510, 2_490, 2_870, 3_120, 3_050],
      q3: [3_260, 3_110, 3_300, 3_340, 3_980, 4_310, 4_150],
      max: [4_900, 4_600, 5_050, 5_200, 6_400, 6_950, 6_600],
    }),
    series: [series('check', 'Средний чек', { kind: 'currency' })],
    fields: { min: 'min', q1: 'q1', q3: 'q3', max: 'max' },
  }),
  chart({
    kind: 'beeswarm',
    title: 'Чеки за час',
    data: CHECKS.map((sum, index) => ({
      key: `d${index}`,
      label: `Чек ${index + 1}`,
      values: { sum },
    })),
    series: [series('sum', 'Сумма', { kind: 'currency' })],
  }),
  chart({
    kind: 'parallel',
    title: 'Точки по четырём меркам',
    data: data(POINTS.slice(0, 4), {
      revenue: [3.6, 3.0, 2.7, 1.9],
      check: [2_450, 2_890, 3_240, 2_310],
      wait: [11, 13, 10, 17],
      rating: [4.7, 4.5, 4.8, 4.1],
    }),
    series: [
      series('revenue', 'Выручка'),
      series('check', 'Средний чек'),
      series('wait', 'Ожидание'),
      series('rating', 'Оценка'),
    ],
  }),
  chart({
    kind: 'small-multiples',
    title: 'Показатели недели',
    data: data(DAYS, {
      revenue: [412, 389, 431, 458, 597, 684, 622],
      checks: [347, 335, 357, 381, 504, 561, 506],
      wait: [9, 9, 10, 10, 13, 15, 12],
      returns: [3, null, 2, 4, 6, 5, 3],
    }),
    series: [
      series('revenue', 'Выручка, тыс.'),
      series('checks', 'Чеки'),
      series('wait', 'Ожидание, мин'),
      series('returns', 'Возвраты'),
    ],
  }),
];
