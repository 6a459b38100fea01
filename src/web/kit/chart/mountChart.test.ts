/*
 * Tests charts from the outside: they are mounted in a fresh div, driven by synthetic keyboard and
 * pointer events or through their handle, and read back from the DOM. A listener on the root
 * collects the details of the tooltip events, and shown() sums up the tooltip as the title on
 * view, or null while it is hidden.
 */
import { mountChart } from './mountChart';

/**
 * Values follow from the index: datum 2 has sum 3 and change -2, while datum 0 has a change of -0.
 * Fields in more replace the defaults whole.
 */
const spec = (count = 5, more: object = {}) => ({
  version: 1,
  kind: 'treemap',
  title: 'Выручка',
  data: Array.from({ length: count }, (_, index) => ({
    key: `k${index}`,
    label: `Точка ${index}`,
    values: { sum: index + 1, change: -index },
  })),
  series: [{ id: 'sum', field: 'sum', label: 'Выручка' }],
  ...more,
});

let root: HTMLElement;
let events: unknown[];

beforeEach(() => {
  root = document.createElement('div');
  document.body.replaceChildren(root);
  // The listener holds this test's own array, so an event from an earlier chart can't land in a
  // later test's list.
  const heard: unknown[] = (events = []);
  root.addEventListener('pelmora-widget-tooltip', (event) => {
    if (event instanceof CustomEvent) heard.push(event.detail);
  });
});

const find = (selector: string) => root.querySelector<HTMLElement>(selector);
const shown = () => {
  const tooltip = find('[data-pelmora-tooltip]');
  return tooltip?.hidden ? null : find('[data-pelmora-tooltip-title]')?.textContent;
};
/**
 * Returns whether the chart claimed the key, which shows only because the event is cancelable.
 */
const press = (key: string) => {
  const event = new KeyboardEvent('keydown', { key, cancelable: true });
  root.dispatchEvent(event);
  return event.defaultPrevented;
};
/**
 * A MouseEvent under a pointer event's name bubbles and carries the coordinates the handlers read.
 * clientY stays 0, so clientX alone sets the distance.
 */
function pointer(type: string, target: Element, clientX = 0) {
  target.dispatchEvent(new MouseEvent(type, { bubbles: true, clientX }));
}

test('an invalid chart leaves the page as it was', () => {
  root.textContent = 'здесь было';
  expect(() => mountChart(root, { ...spec(), kind: 'pie' })).toThrow('widget-kit: неизвестный');
  expect(() => mountChart('#chart', spec())).toThrow('widget-kit: root должен быть HTMLElement');
  // Validation comes before any change to the root, so not even an attribute has been added.
  expect(root.outerHTML).toBe('<div>здесь было</div>');
  const chart = mountChart(root, spec());
  // The refused update must leave the old drawing and its data in use.
  expect(() => chart.update({})).toThrow('ChartSpec version=1');
  expect(find('svg')).not.toBeNull();
  chart.activate(1);
  expect(shown()).toBe('Точка 1');
});

test('lists of rows grow with their data', () => {
  const heightOf = (more: object) => {
    mountChart(root, spec(20, { kind: 'lollipop', showLegend: true, ...more }));
    return find('svg')?.getAttribute('viewBox');
  };
  // 66, plus 30 for the legend, plus 20 rows of 19 make 476; share rows take 34 each, hence 776
  // below.
  expect(heightOf({})).toBe('0 0 398 476');
  expect(heightOf({ size: 'spark' })).toBe('0 0 398 96');
  expect(heightOf({ kind: 'diverging' })).toBe('0 0 398 476');
  expect(heightOf({ kind: 'stacked-share', orientation: 'horizontal' })).toBe('0 0 398 776');
  expect(heightOf({ kind: 'stacked-share' })).toBe('0 0 398 220');
  expect(heightOf({ kind: 'line', size: 'huge' })).toBe('0 0 398 220');
});

test('the keyboard walks through the data', () => {
  mountChart(root, spec());
  const steps = [
    'ArrowRight',
    'End',
    'ArrowDown',
    'ArrowLeft',
    'Home',
    'ArrowUp',
    'Escape',
    'Enter',
  ];
  // With nothing active the walk starts from 0, so the first ArrowRight shows datum 1; after
  // Escape, Enter shows datum 0. Both ends hold instead of wrapping round.
  expect(steps.map((key) => (press(key), shown()))).toEqual([
    'Точка 1',
    'Точка 4',
    'Точка 4',
    'Точка 3',
    'Точка 0',
    'Точка 0',
    null,
    'Точка 0',
  ]);
  expect(events.at(-1)).toEqual({ active: true, pinned: true, index: 0 });
  // Keys without a step keep their default action, so Tab can still leave the chart.
  expect(press('Tab')).toBe(false);
  expect(press(' ')).toBe(true);
});

test('a tap pins a datum, a scroll does not, a press elsewhere lets go', () => {
  mountChart(root, spec());
  const mark = root.querySelectorAll('[data-pelmora-chart-mark]')[2] ?? root;
  pointer('pointerdown', mark);
  // Exactly 8 pixels already count as a scroll; 7 are still a tap.
  pointer('pointerup', mark, 8);
  expect(shown()).toBeNull();
  pointer('pointerdown', mark);
  pointer('pointerup', mark, 7);
  expect(shown()).toBe('Точка 2');
  expect(mark.getAttribute('data-pelmora-active')).toBe('true');
  pointer('pointerleave', root);
  expect(shown()).toBe('Точка 2');
  pointer('pointerdown', document.body);
  expect(shown()).toBeNull();
  expect(find('[data-pelmora-active]')).toBeNull();
});

test('the tooltip lists what the widget asks for, in the tone of its value', () => {
  const rows = [{ label: 'Изменение', field: 'change', tone: 'auto', icon: 'trend' }];
  const chart = mountChart(root, spec(3, { tooltip: { titleField: 'key', rows } }));
  chart.activate(2);
  expect(shown()).toBe('k2');
  expect(find('[data-pelmora-tooltip-row]')?.dataset.pelmoraTone).toBe('negative');
  expect(find('[data-pelmora-tooltip-row]')?.textContent).toBe('Изменение-2');
  expect(find('[data-pelmora-tooltip-icon="trend"]')).not.toBeNull();
});

test('the figures stand in a table for those who cannot see the drawing', () => {
  mountChart(root, spec(1, { tooltip: { rows: [{ label: 'Сумма', field: 'sum' }] } }));
  const cells = Array.from(root.querySelectorAll('th, td'), (cell) => cell.textContent);
  // The tooltip's label replaces the series' own for sum, change is found only in the data, and -0
  // reads as 0.
  expect(cells).toEqual(['Категория', 'Сумма', 'change', 'Точка 0', '1', '0']);
});

test('a chart without figures says so in the words of its page', () => {
  document.documentElement.setAttribute('data-pelmora-text-empty', 'Nothing yet');
  mountChart(root, spec(0));
  expect(root.querySelector('[data-pelmora-chart-empty]')?.textContent).toBe('Nothing yet');
  document.documentElement.removeAttribute('data-pelmora-text-empty');
});

test('a destroyed chart is gone and says so', () => {
  const chart = mountChart(root, spec());
  chart.destroy();
  chart.destroy();
  expect(root.childElementCount).toBe(0);
  expect(() => chart.update(spec())).toThrow('widget-kit: chart уже уничтожен');
  expect(() => chart.activate(0)).toThrow('widget-kit: chart уже уничтожен');
  pointer('pointerdown', document.body);
  // No hide is announced, as destroy has stopped watching for presses outside.
  expect(events).toEqual([]);
});
