import { chart, data, DAYS, MONEY, POINTS, series } from './build.ts';

const HOURS = Array.from({ length: 12 }, (_, index) => `${9 + index}:00`);
const wave = (base: number, swing: number, shift: number) =>
  HOURS.map((_, hour) => Math.round(base + swing * Math.sin((hour + shift) / 2)));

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
    title: 'План точек',
    data: data(POINTS.slice(0, 5), { done: [94, 88, 76, 63, 51], max: [100, 100, 100, 100, 100] }),
    series: [series('done', 'Выполнено', { kind: 'percent' })],
    fields: { max: 'max' },
  }),
  chart({
    kind: 'radar',
    title: 'Оценки гостей',
    showLegend: true,
    data: data(['Кофе', 'Еда', 'Скорость', 'Персонал', 'Чистота', 'Цена'], {
      now: [4.8, 4.3, 3.9, 4.7, 4.6, 3.8],
      before: [4.6, 4.4, 4.2, 4.5, 4.3, 4.0],
    }),
    series: [series('now', 'Сейчас'), series('before', 'Месяц назад')],
  }),
  chart({
    kind: 'stream',
    title: 'Заказы по часам',
    showLegend: true,
    data: data(HOURS, { hall: wave(60, 30, 0), delivery: wave(40, 18, 3), pickup: wave(22, 9, 5) }),
    series: [series('hall', 'Зал'), series('delivery', 'Доставка'), series('pickup', 'Самовывоз')],
  }),
  chart({
    kind: 'horizon',
    title: 'Нагрузка точек',
    showLegend: true,
    data: data(HOURS, { a: wave(50, 40, 0), b: wave(10, 40, 2), c: wave(35, 20, 4) }),
    series: [series('a', 'Абая'), series('b', 'Достык'), series('c', 'Мега')],
  }),
  chart({
    kind: 'ridgeline',
    title: 'Когда приходят гости',
    showLegend: true,
    data: data(HOURS, { week: wave(40, 28, 0), friday: wave(55, 40, 1), weekend: wave(70, 48, 3) }),
    series: [series('week', 'Будни'), series('friday', 'Пятница'), series('weekend', 'Выходные')],
  }),
  chart({
    kind: 'violin',
    title: 'Разброс чека по дням',
    data: data(DAYS, { check: [2_450, 2_380, 2_510, 2_490, 2_870, 3_120, 3_050] }),
    series: [series('check', 'Средний чек', { kind: 'currency' })],
  }),
  chart({
    kind: 'beeswarm',
    title: 'Чеки смены',
    data: Array.from({ length: 28 }, (_, index) => ({
      key: `d${index}`,
      label: `Чек ${index + 1}`,
      values: { sum: 900 + ((index * 2_311) % 6_100) },
    })),
    series: [series('sum', 'Сумма', { kind: 'currency' })],
  }),
  chart({
    kind: 'parallel',
    title: 'Точки по четырём меркам',
    data: data(POINTS, {
      revenue: [3.6, 3.0, 2.7, 1.9, 1.7, 1.0],
      check: [2_450, 2_890, 3_240, 2_310, 3_780, 1_980],
      wait: [11, 13, 10, 17, 14, 9],
      rating: [4.7, 4.5, 4.8, 4.1, 4.6, 4.3],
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
