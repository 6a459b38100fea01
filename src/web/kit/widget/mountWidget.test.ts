import { WIDGET_DATA, WIDGET_SPEC } from '../../../../e2e/charts/figures/widget';
import { mountWidget } from './mountWidget';

let root: HTMLElement;

beforeEach(() => {
  root = document.createElement('div');
  document.body.replaceChildren(root);
});

const text = (selector: string) =>
  root.querySelector(selector)?.textContent?.replace(/\u00a0/g, ' ');
const content = (change: object) => ({
  ...WIDGET_SPEC,
  content: { ...WIDGET_SPEC.content, ...change },
});

test('a card shows its data where the layout places them', () => {
  mountWidget(root, WIDGET_SPEC, WIDGET_DATA);
  expect(text('.pelmora-widget-compact .pelmora-widget-hero-value')).toBe('3 593 000 ₸');
  expect(text('.pelmora-widget-comparison')).toBe('Неделей раньше: 3 402 000 ₸');
  expect(root.querySelector('[data-pelmora-metric-id="checks"]')).toHaveProperty(
    'dataset.pelmoraValue',
    '2991',
  );
  expect(root.querySelectorAll('.pelmora-widget-compact tbody tr')).toHaveLength(7);
  expect(text('.widget-details li')).toBe('КапучиноАбая820');
  expect(root.querySelectorAll('[role="separator"]')).toHaveLength(1);
});

test('without data the card says so, and recovers', () => {
  const widget = mountWidget(root, WIDGET_SPEC, { ...WIDGET_DATA, days: [] });
  expect(text('.pelmora-widget-empty')).toBe('Продаж ещё не былоОткройте смену на кассе');
  expect(root.querySelector('.pelmora-widget-grid')).toBeNull();
  widget.update(WIDGET_SPEC, WIDGET_DATA);
  expect(root.querySelector('.pelmora-widget-empty')).toBeNull();
  expect(() => widget.update({}, WIDGET_DATA)).toThrow('WidgetDocumentSpec version=1');
  expect(text('.wtitle')).toBe('Неделя сети');
  widget.destroy();
  expect(root.childElementCount).toBe(0);
  expect(() => widget.update(WIDGET_SPEC, WIDGET_DATA)).toThrow('widget-kit: widget уже уничтожен');
});

test.each([
  [{ value: false }, 'Нет', 'false'],
  [{ value: Infinity }, '—', 'null'],
  [{ path: '$.nowhere.at.all', fallback: 'нет данных' }, 'нет данных', ''],
  [{ path: '$.constructor' }, '—', ''],
  [{ path: '$.dishes.length' }, '3', '3'],
])('a figure from %j', (value, shown, meant) => {
  const [hero] = WIDGET_SPEC.content.blocks;
  const blocks = [{ ...hero, value }];
  const items = [{ blockId: 'revenue', area: 'both' }];
  const layout = (target: string) => ({ version: 1, target, items });
  const spec = { mobileLayout: layout('mobile'), desktopLayout: layout('desktop') };
  mountWidget(root, { ...content({ blocks }), ...spec }, WIDGET_DATA);
  expect(text('.hero-number')).toBe(shown);
  expect(root.querySelector('.hero-number')).toHaveProperty('dataset.pelmoraValue', meant);
});

test("a block's script decorates it again after changes by others, until the card goes", async () => {
  const javascript = `block.dataset.runs = Number(block.dataset.runs ?? 0) + 1;
    block.append(surface + context.currency); // a comment at the very end`;
  const blocks = WIDGET_SPEC.content.blocks.map((block) =>
    block.id === 'note' ? { ...block, render: { javascript } } : block,
  );
  window.__WIDGET_CONTEXT__ = { currency: 'KZT' };
  const widget = mountWidget(root, content({ blocks }), WIDGET_DATA, { surface: 'desktop' });
  const note = root.querySelector<HTMLElement>('[data-pelmora-block-id="note"]');
  expect(note?.textContent).toMatch(/desktopKZT$/);
  expect(note?.querySelector('script')).toBeNull();
  const runsAfter = async (change: () => void) => {
    change();
    await new Promise((resolve) => setTimeout(resolve));
    return Number(note?.dataset.runs);
  };
  const runs = await runsAfter(() => {});
  expect(await runsAfter(() => {})).toBe(runs);
  expect(await runsAfter(() => note?.append('!'))).toBe(runs + 1);
  widget.destroy();
  expect(await runsAfter(() => note?.append('!'))).toBe(runs + 1);
});
