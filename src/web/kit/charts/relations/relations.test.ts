/*
 * Checks how labels are split into names, then how the sankey, network and chord charts place
 * nodes, links and texts. The charts are drawn through drawChart and their geometry is read back
 * from SVG attributes. The last test rebuilds the boxes of texts and nodes and looks for overlaps.
 */
import { boxesOverlap, measureSvgText, type Box } from '../../core/text';
import { drawChart, numbersOf } from '../drawChart.testing';
import { splitRelation } from './splitRelation';

/**
 * Values fall by 50 for each label: 100, 50, 0 and then below 0.
 */
const relations = (...labels: string[]) =>
  labels.map((label, index) => ({ key: `d${index}`, label, values: { value: 100 - 50 * index } }));

// An arrow wins over a plus sign, which then stays part of the name. A label that gives no pair
// keeps its whole text and gets a second name, so there are always two ends.
test.each([
  ['Сайт → Доставка → Абая', ['Сайт', 'Доставка', 'Абая']],
  ['Раф+Чизкейк', ['Раф', 'Чизкейк']],
  ['Раф + сироп → Зал', ['Раф + сироп', 'Зал']],
  ['Касса', ['Касса', 'Итог']],
  ['→ Абая', ['→ Абая', 'Итог']],
])('%s', (label, names) => {
  expect(splitRelation(label)).toEqual(names);
});

test('a flow that ends early goes on at its last name, which is one more node there', () => {
  const { marks, count, find } = drawChart({
    kind: 'sankey',
    data: relations('А → Б → В', 'Г → Б'),
  });
  expect(count).toBe(2);
  // Numbers 1 and 7 of the path are the heights at which the curve starts and ends.
  const heights = marks.map((link) => {
    const [, from, , , , , , to] = link.getAttribute('d')?.match(/[\d.]+/g) ?? [];
    return [from, to].map((height) => Math.round(Number(height)));
  });
  // Links come flow by flow: А to Б, Б to В, then Г to Б and Б to Б. Two names in a stage stand at
  // 83 and 135, a single one at 109.
  expect(heights).toEqual([
    [83, 109],
    [109, 83],
    [135, 109],
    [109, 135],
  ]);
  // Widths run from 4 to 20: the full value gives 4 + 16, half of it 4 + 8.
  expect(numbersOf(marks, 'stroke-width').flat()).toEqual([20, 20, 12, 12]);
  const names = find('[data-pelmora-flow-label]').map((text) => text.textContent);
  expect(names).toEqual(['А', 'Г', 'Б', 'В', 'Б']);
});

test('names stand on a circle, clockwise from the top, and links run between them', () => {
  const { marks, find } = drawChart({
    kind: 'network',
    data: relations('А + Б', 'В + Г', 'Г + Г'),
  });
  expect(numbersOf(find('circle'), 'cx', 'cy')).toEqual([
    [199, 35.2],
    [273.8, 110],
    [199, 184.8],
    [124.2, 110],
  ]);
  // The second link joins the third and fourth names, at the bottom and on the left, and bends
  // towards the middle.
  expect(marks[1]?.getAttribute('d')).toMatch(/^M199 184\.8 Q199 110 124\./);
  // The base width is 2, and the largest value adds 8: 100, 50 and 0 give 10, 6 and 2.
  expect(numbersOf(marks, 'stroke-width').flat()).toEqual([10, 6, 2]);
});

/** A text's bounding box, whatever its anchor. */
function placeOf(text: Element): Box {
  // The x of a text is its start, middle or end depending on the anchor, so the left edge is found
  // by taking off 0, half or all of the width.
  const [[x = 0, y = 0] = []] = numbersOf([text], 'x', 'y');
  const width = measureSvgText(text.textContent ?? '');
  const before = { start: 0, middle: width / 2, end: width }[
    text.getAttribute('text-anchor') ?? ''
  ];
  const left = x - (before ?? 0);
  return { left, right: left + width, top: y - 9, bottom: y + 3 };
}

test.each([
  ['network', 330, 6],
  ['chord', 330, 6],
  ['network', 600, 10],
] as const)(
  'a %s chart %i wide names up to %i nodes, clear of each other and of all nodes',
  (kind, width, most) => {
    // Six labels with two different ends make twelve nodes, more than either limit on names.
    const labels = Array.from({ length: 6 }, (_, index) => `Кофейня ${index} → Пекарня ${index}`);
    const { find } = drawChart({ kind, width, height: 300, data: relations(...labels) });
    const names = find(`[data-pelmora-${kind}-label]`);
    // Names without a free place are dropped, so the exact number isn't fixed.
    expect(names.length).toBeGreaterThan(most / 2);
    expect(names.length).toBeLessThanOrEqual(most);
    const nodes = numbersOf(find('circle'), 'cx', 'cy').map(([x = 0, y = 0]) => ({
      left: x - 6,
      right: x + 6,
      top: y - 6,
      bottom: y + 6,
    }));
    const places = [...names.map(placeOf), ...nodes];
    names.forEach((name, index) => {
      const others = places.filter((_, place) => place !== index);
      expect(others.filter((other) => boxesOverlap(placeOf(name), other))).toEqual([]);
    });
  },
);
