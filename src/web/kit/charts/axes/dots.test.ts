import { drawChart, numbersOf } from '../drawChart.testing';

test('values stand clear of their dots and inside the drawing', () => {
  const { marks, find } = drawChart({ kind: 'dot', values: [50, 100, 20], showValues: true });
  const dots = numbersOf(marks, 'cx', 'cy');
  const texts = numbersOf(find('[data-pelmora-value-label]'), 'x', 'y');
  expect(dots.map(([, y]) => y)).toEqual([109, 32, 155.2]);
  // Above the dot, but under the one that touches the top.
  expect(texts.map(([, y = 0], index) => y - (dots[index]?.[1] ?? 0))).toEqual([-12, 21, -12]);
  expect(texts[0]?.[0]).toBeGreaterThan(6);
});
