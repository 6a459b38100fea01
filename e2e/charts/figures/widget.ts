/** A widget card as the service describes it, with a block of every type. */
export const WIDGET_DATA = {
  revenue: 3_593_000,
  before: 3_402_000,
  checks: 2_991,
  average: 1_201,
  guests: 3_420,
  returns: 14,
  days: [
    { day: 'Пн', sum: 412_000, plan: 400_000 },
    { day: 'Вт', sum: 389_000, plan: 400_000 },
    { day: 'Ср', sum: 431_000, plan: 420_000 },
    { day: 'Чт', sum: 458_000, plan: 440_000 },
    { day: 'Пт', sum: 597_000, plan: 560_000 },
    { day: 'Сб', sum: 684_000, plan: 660_000 },
    { day: 'Вс', sum: 622_000, plan: 640_000 },
  ],
  dishes: [
    { name: 'Капучино', sold: 820, share: 100, place: 'Абая' },
    { name: 'Круассан с миндалём', sold: 470, share: 57, place: 'Достык' },
    { name: 'Раф', sold: 340, share: 41, place: 'Мега' },
  ],
};

/**
 * Unlike the constant of the same name in build.ts, this one does not ask for compact figures. The
 * hero, the chart and the average share it.
 */
const MONEY = { kind: 'currency', currency: 'KZT' };

/**
 * Each blockId must equal the id of a block in WIDGET_SPEC, and all six blocks are placed here.
 * The area tells in which view a block belongs: the note is in both, while the divider and the
 * list of dishes are kept for the detail. The mobile and desktop layouts use this same array, so a
 * change here moves both.
 */
const layoutItems = [
  { blockId: 'revenue', area: 'compact' },
  { blockId: 'week', area: 'compact', span: 12 },
  { blockId: 'figures', area: 'compact', span: 12 },
  { blockId: 'note', area: 'both' },
  { blockId: 'line', area: 'detail' },
  { blockId: 'dishes', area: 'detail' },
];

/**
 * Values are bound by paths into WIDGET_DATA, where $ is the root: $.revenue is 3_593_000. In the
 * chart, a series field is looked up in valueFields, which names the property of a row in $.days.
 * The figures agree with each other and with the texts: the seven sums add up to the revenue, the
 * plans to 3_520_000, which makes the 102% that the note's script appends, and Friday with
 * Saturday gives 1_281_000, over a third. That script expects a variable named block with an h3
 * inside.
 */
export const WIDGET_SPEC = {
  version: 1,
  content: {
    version: 1,
    title: 'Неделя сети',
    description: '12–18 января, все точки',
    recipe: 'pulse',
    theme: 'porcelain',
    hasDataPath: '$.days.length',
    emptyState: { title: 'Продаж ещё не было', description: 'Откройте смену на кассе' },
    blocks: [
      {
        id: 'revenue',
        type: 'hero',
        role: 'hero',
        metricId: 'revenue',
        label: 'Выручка',
        value: { path: '$.revenue', format: MONEY },
        comparison: { path: '$.before', format: MONEY },
        comparisonLabel: 'Неделей раньше',
      },
      {
        id: 'week',
        type: 'chart',
        chart: {
          version: 1,
          kind: 'bar',
          title: 'Выручка и план по дням',
          size: 'compact',
          showLegend: true,
          series: [
            { id: 'sum', field: 'sum', label: 'Выручка', format: MONEY, icon: 'money' },
            { id: 'plan', field: 'plan', label: 'План', format: MONEY, icon: 'target' },
          ],
          dataBinding: {
            path: '$.days',
            keyField: 'day',
            labelField: 'day',
            valueFields: { sum: 'sum', plan: 'plan' },
          },
        },
      },
      {
        id: 'figures',
        type: 'metric-grid',
        columns: 4,
        items: [
          { metricId: 'checks', role: 'supporting', label: 'Чеки', value: { path: '$.checks' } },
          {
            metricId: 'average',
            role: 'supporting',
            label: 'Средний чек',
            value: { path: '$.average', format: MONEY },
            hint: 'без возвратов',
          },
          { metricId: 'guests', role: 'supporting', label: 'Гости', value: { path: '$.guests' } },
          { metricId: 'returns', role: 'detail', label: 'Возвраты', value: { path: '$.returns' } },
        ],
      },
      {
        id: 'note',
        type: 'insight',
        tone: 'positive',
        title: 'План выполнен',
        text: 'Пятница и суббота дали больше трети выручки недели.',
        render: {
          css: ':scope h3 { color: var(--ok) }',
          javascript: "block.querySelector('h3').append(' на 102%')",
        },
      },
      { id: 'line', type: 'divider' },
      {
        id: 'dishes',
        type: 'ranked-list',
        title: 'Что берут чаще',
        itemsBinding: {
          path: '$.dishes',
          labelField: 'name',
          secondaryField: 'place',
          valueField: 'sold',
          progressField: 'share',
        },
      },
    ],
  },
  mobileLayout: { version: 1, target: 'mobile', items: layoutItems },
  desktopLayout: { version: 1, target: 'desktop', items: layoutItems },
};
