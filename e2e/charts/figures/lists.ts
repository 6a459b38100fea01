/*
 * Specs for charts that list, rank, divide or tabulate figures. Those with a handful of values
 * write them out as columns for data(). The heatmap and the calendar need 42 and 35 values, so
 * they compute each datum from its index through guestsAt and revenueAt. Both functions are pure
 * arithmetic without randomness, so each run draws the same picture.
 */
import { chart, data, DAYS, MONEY, POINTS, series } from './build.ts';

/**
 * The order matters: the circle pack matches its sold figures to these names by position, so 470
 * belongs to the third, Круассан.
 */
const DISHES = ['Капучино', 'Раф', 'Круассан', 'Чизкейк', 'Сэндвич с лососем', 'Лимонад'];

/** Mornings and evenings are full, at weekends the whole afternoon is. */
function guestsAt(day: number, hour: number): number {
  // The hour is a slot from 0 to 5, not a time of day: slot 0 is 8:00 and each further slot is two
  // hours later. Outside that range the figure falls back to 0.
  const usual = [48, 31, 74, 42, 38, 61][hour] ?? 0;
  const weekend = [22, 58, 96, 104, 92, 80][hour] ?? 0;
  // Days count from Monday as 0, so 5 and 6 take the weekend figures. The remainder adds 0 to 8
  // guests, so that rows do not look like copies of each other. Heatmap index 32 is day 5, slot 2,
  // labelled "Суббота, 12:00": 96 + 15 + (45 % 9 = 0) = 111.
  return (day > 4 ? weekend : usual) + day * 3 + ((day * 7 + hour * 5) % 9);
}

/** A week grows towards Saturday, and one week after another sells a little more. */
function revenueAt(day: number): number {
  // Day 0 is the first Monday, and the remainder by 7 finds the weekday in any later week.
  const usual = [312, 289, 331, 368, 517, 664, 592][day % 7] ?? 0;
  // The sum is in thousands until the last step. Each week adds 14, and the remainder adds 0 to
  // 46, which can outweigh that step between two weeks. Day 27, labelled "1 февраля", is a Sunday
  // in the fourth week: 592 + 42 + (837 % 47 = 38) = 672, so 672_000.
  return (usual + Math.floor(day / 7) * 14 + ((day * 31) % 47)) * 1_000;
}

/** Row lists, ranges, shares and matrices. */
export const lists = [
  chart({
    kind: 'lollipop',
    title: 'Выручка точек',
    showValues: true,
    data: data(POINTS, {
      revenue: [3_593_000, 2_981_000, 2_744_000, 1_920_000, 1_655_000, 984_000],
    }),
    series: [series('revenue', 'Выручка', MONEY)],
    axes: { x: { label: 'Выручка' } },
  }),
  chart({
    kind: 'diverging',
    title: 'Чеки против прошлой недели',
    data: data(POINTS, { change: [12.4, 6.1, -3.8, 0.9, -9.2, 4.3] }),
    series: [series('change', 'Изменение', { kind: 'percent', signed: true })],
  }),
  chart({
    kind: 'bullet',
    title: 'Выполнение плана',
    data: data(POINTS, {
      revenue: [3.6, 3.0, 2.7, 1.9, 1.7, 1.0],
      plan: [3.4, 3.2, 2.6, 2.1, 1.6, 1.2],
      max: [4, 4, 4, 4, 4, 4],
    }),
    series: [series('revenue', 'Выручка, млн')],
    fields: { target: 'plan', max: 'max' },
  }),
  chart({
    kind: 'interval',
    title: 'Сколько ждут заказ',
    showValues: true,
    data: data(POINTS.slice(0, 5), {
      low: [6, 7, 5, 9, 8],
      median: [11, 13, 10, 17, 14],
      high: [19, 24, 18, 31, 26],
      target: [15, 15, 15, 15, 15],
    }),
    series: [series('median', 'Минуты', { kind: 'duration' })],
    fields: { low: 'low', median: 'median', high: 'high', target: 'target' },
  }),
  chart({
    kind: 'timeline',
    title: 'События недели',
    data: data(['Новое меню', 'Акция 1+1', 'Сбой кассы', 'Проверка', 'Открытие террасы'], {
      orders: [347, 512, 208, 366, 684],
    }),
    series: [series('orders', 'Заказы в этот день')],
  }),
  chart({
    kind: 'funnel',
    title: 'Путь заказа',
    data: data(['Открыли меню', 'Выбрали блюдо', 'Оформили', 'Оплатили'], {
      people: [4_820, 2_960, 1_740, 1_510],
    }),
    series: [series('people', 'Люди')],
  }),
  chart({
    kind: 'donut',
    title: 'Из чего сложилась выручка',
    showValues: true,
    data: data(['Кофе', 'Выпечка', 'Завтраки', 'Холодные напитки', 'Десерты', 'Товары'], {
      revenue: [1_480_000, 690_000, 540_000, 410_000, 320_000, 96_000],
    }),
    series: [series('revenue', 'Выручка', MONEY)],
  }),
  chart({
    kind: 'treemap',
    title: 'Доля категорий',
    data: data(['Кофе', 'Выпечка', 'Завтраки', 'Напитки', 'Десерты'], {
      revenue: [1_480_000, 690_000, 540_000, 410_000, 320_000],
    }),
    series: [series('revenue', 'Выручка', MONEY)],
  }),
  chart({
    kind: 'heatmap',
    title: 'Когда приходят гости',
    data: Array.from({ length: 42 }, (_, index) => ({
      key: `d${index}`,
      label: `${DAYS[Math.floor(index / 6)]}, ${8 + (index % 6) * 2}:00`,
      values: { guests: guestsAt(Math.floor(index / 6), index % 6) },
    })),
    series: [series('guests', 'Гости')],
    matrix: {
      columns: 6,
      columnLabels: ['8', '10', '12', '14', '16', '18'],
      rowLabels: ['Пн', 'Вт', 'Ср', 'Чт', 'Пт', 'Сб', 'Вс'],
      legendLabel: 'Гостей за два часа',
    },
  }),
  chart({
    kind: 'calendar',
    title: 'Выручка за пять недель',
    data: Array.from({ length: 35 }, (_, index) => ({
      key: `d${index}`,
      // From a Monday, so that each column is a weekday.
      label: index < 27 ? `${index + 5} января` : `${index - 26} февраля`,
      values: { revenue: revenueAt(index) },
    })),
    series: [series('revenue', 'Выручка', MONEY)],
  }),
  chart({
    kind: 'waffle',
    title: 'Как платят гости',
    data: data(['Картой', 'Переводом', 'Наличными'], { share: [54, 33, 13] }),
    series: [series('share', 'Доля', { kind: 'percent' })],
  }),
  chart({
    kind: 'circle-pack',
    title: 'Продажи блюд',
    data: data(DISHES, { sold: [820, 340, 470, 260, 190, 210] }),
    series: [series('sold', 'Продано')],
  }),
  chart({
    kind: 'marimekko',
    title: 'Каналы точек',
    showLegend: true,
    data: data(POINTS.slice(0, 4), {
      hall: [1_840, 1_220, 960, 700],
      delivery: [620, 840, 310, 420],
      pickup: [240, 180, 330, 90],
    }),
    series: [series('hall', 'Зал'), series('delivery', 'Доставка'), series('pickup', 'Самовывоз')],
  }),
];
