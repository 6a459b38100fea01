/*
 * Checks how many data are named under a line chart at several widths, reading the labels in
 * document order. The data hold no values, since only their names matter.
 */
import { drawChart } from '../charts/drawChart.testing';

const labelled = (count: number, width: number, label = 'День') =>
  drawChart({
    kind: 'line',
    width,
    data: Array.from({ length: count }, (_, index) => ({
      key: String(index),
      label: `${label} ${index}`,
      values: {},
    })),
  })
    .find('[data-pelmora-axis-label]')
    .map((text) => text.textContent);

test('as many data are named as have room, the ends first', () => {
  expect(labelled(30, 398)).toEqual(['День 0', 'День 15', 'День 29']);
  expect(labelled(30, 600)).toHaveLength(6);
  // Long names are thinned out to two, although three would be usual at this width.
  expect(labelled(3, 398, 'Кофейня на проспекте Абая')).toHaveLength(2);
  expect(labelled(1, 398)).toEqual(['День 0']);
});
