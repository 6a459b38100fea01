/*
 * Runs the validator on a small valid widget that each case changes in one respect. The first
 * table lists changes that have to pass, the second pairs each change with the exact message it
 * has to raise. Because the validator stops at the first broken rule, a change in the second table
 * must leave everything checked earlier intact, or another message comes up.
 */
import { validateWidget } from './validateWidget';

/**
 * The only hero metric of the default widget. Cases that drop it or add another one break the rule
 * of exactly one hero.
 */
const hero = {
  id: 'sum',
  type: 'hero',
  role: 'hero',
  metricId: 'sum',
  label: 'Сумма',
  value: { value: 1 },
};
/**
 * Its metricId differs from the hero's, since an id may appear only once in the whole widget.
 * Listing this cell twice in a grid is enough to break that.
 */
const cell = { metricId: 'checks', role: 'supporting', label: 'Чеки', value: { path: '$.checks' } };
const grid = { id: 'grid', type: 'metric-grid', items: [cell] };
/**
 * An empty `data` array is enough here: the widget validator only asks whether there is an array
 * or a binding.
 */
const chart = { id: 'chart', type: 'chart', chart: { data: [] } };
const list = { id: 'list', type: 'ranked-list', items: [] };
/**
 * Complete as it stands. One case empties its `valueFields`, another puts it beside `items`, where
 * only one of the two may be given.
 */
const binding = { path: '$.rows', keyField: 'id', labelField: 'name', valueFields: { sum: 'sum' } };

/**
 * Each member replaces a part of the valid widget, and a member left out keeps that part as it is.
 */
type Change = {
  spec?: object;
  content?: object;
  blocks?: object[];
  /** Replaces the items of the mobile layout. */
  places?: object[];
};

/**
 * `content` and `spec` are spread last, so they win over the defaults. The spread is shallow: a
 * `mobileLayout` in `spec` replaces the whole layout, its items included.
 */
function widget({ spec, content, blocks = [hero, grid, chart, list], places }: Change) {
  // The layouts are derived from the blocks, so a case that changes the blocks still has every one
  // of them placed. `places` alters mobile only, which is why the layout messages below name
  // `mobileLayout`.
  const items = blocks.map((block) => ({
    blockId: 'id' in block ? block.id : '',
    area: 'compact',
  }));
  return {
    version: 1,
    content: { version: 1, title: 'Неделя', blocks, ...content },
    mobileLayout: { version: 1, target: 'mobile', items: places ?? items },
    desktopLayout: { version: 1, target: 'desktop', items },
    ...spec,
  };
}

/**
 * `more` comes last and can override the area, as in `{ area: 'detail' }`.
 */
const place = (blockId: string, more: object = {}) => ({ blockId, area: 'compact', ...more });
/**
 * Leaves the hero as the only block, so its render is the first thing that can fail.
 */
const withRender = (render: object) => ({ blocks: [{ ...hero, render }] });

// The padding brings the style sheet to exactly 16,000 characters, the longest that passes. The
// table of failures asks for one character more.
test.each<[string, Change]>([
  ['every type of block', {}],
  ['the hero among other figures', { blocks: [{ ...grid, items: [{ ...cell, role: 'hero' }] }] }],
  ['as long a style sheet as there may be', withRender({ css: ':scope{a:b}'.padEnd(16_000) })],
  [
    'a list that only the details show',
    { blocks: [hero, list], places: [place('sum'), place('list', { area: 'detail' })] },
  ],
])('%s is fine', (_, change) => {
  expect(() => validateWidget(widget(change))).not.toThrow();
});

test.each<[string, Change]>([
  ['WidgetDocumentSpec version=1 обязателен', { content: { version: 2 } }],
  ['content.title должен содержать 1–120 символов', { content: { title: ' ' } }],
  ['неизвестный lab recipe «soup»', { content: { recipe: 'soup' } }],
  ['content.blocks должен содержать 1–24 блока', { blocks: [] }],
  ['неподдерживаемый data path «$.a[0]»', { content: { hasDataPath: '$.a[0]' } }],
  ['block id должен быть стабильным kebab/snake id', { blocks: [{ ...hero, id: 'Sum' }] }],
  ['повторяющийся block id «sum»', { blocks: [hero, { ...list, id: 'sum' }] }],
  ['render block «sum» задаёт css и/или javascript', withRender({})],
  ['render.css block «sum» превышает 16 KB', withRender({ css: ':scope{a:b}'.padEnd(16_001) })],
  ['render.javascript block «sum» превышает 24 KB', withRender({ javascript: ' '.repeat(24_001) })],
  ['render.css block «sum» не поддерживает @-rules', withRender({ css: '@import "a"' })],
  ['некорректный metricId в block «sum»', { blocks: [{ ...hero, metricId: 'a-b' }] }],
  [
    'metricId «checks» показан больше одного раза',
    { blocks: [hero, { ...grid, items: [cell, cell] }] },
  ],
  ['metric «sum» требует value source', { blocks: [{ ...hero, value: 5 }] }],
  [
    'metric «sum» задаёт ровно одно из path или value',
    { blocks: [{ ...hero, value: { path: '$', value: null } }] },
  ],
  ['неподдерживаемый data path «revenue»', { blocks: [{ ...hero, value: { path: 'revenue' } }] }],
  ['hero block обязан иметь role=hero', { blocks: [{ ...hero, role: 'detail' }] }],
  ['metric-grid содержит 1–8 items', { blocks: [hero, { ...grid, items: [] }] }],
  [
    'chart «chart» задаёт ровно одно из data/dataBinding',
    { blocks: [hero, { ...chart, chart: {} }] },
  ],
  [
    'chart «chart» имеет неполный dataBinding',
    { blocks: [hero, { ...chart, chart: { dataBinding: { ...binding, valueFields: {} } } }] },
  ],
  [
    'ranked-list «list» задаёт ровно одно из items/itemsBinding',
    { blocks: [hero, { ...list, itemsBinding: binding }] },
  ],
  ['композиция должна содержать ровно одну hero-метрику', { blocks: [list] }],
  [
    'композиция должна содержать ровно одну hero-метрику',
    { blocks: [hero, { ...hero, id: 'b', metricId: 'b' }] },
  ],
  [
    'mobileLayout имеет неверную version/target',
    { spec: { mobileLayout: { version: 1, target: 'desktop' } } },
  ],
  ['mobileLayout должен содержать 1–32 items', { places: [] }],
  ['mobileLayout ссылается на unknown block «x»', { places: [place('x')] }],
  ['mobileLayout дублирует block «sum»', { places: [place('sum'), place('sum')] }],
  ['block «sum» имеет неизвестную area', { places: [place('sum', { area: 'top' })] }],
  ['span block «sum» должен быть 1–12', { places: [place('sum', { span: 13 })] }],
  ['mobileLayout не размещает blocks: chart, list', { places: [place('sum'), place('grid')] }],
  [
    'mobileLayout размещает hero metric block «sum» только в detail; hero/supporting обязаны быть видны в compact',
    { blocks: [hero], places: [place('sum', { area: 'detail' })] },
  ],
])('%s', (message, change) => {
  // Given an Error object, `toThrow` compares the whole message, while a string would also match a
  // part of it.
  expect(() => validateWidget(widget(change))).toThrow(new Error(`widget-kit: ${message}`));
});
