/*
 * Draws one complete and one incomplete box on a shared axis and checks the body, the target line
 * and the label.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

test('a box reaches from the first quartile to the third; without all five values there is none', () => {
  const names = ['min', 'q1', 'median', 'q3', 'max'];
  const data = [
    [0, 25, 50, 75, 100],
    [0, 25, null, 75, 100],
  ].map((values, index) => ({
    key: `d${index}`,
    label: index ? 'Вторник' : 'Понедельник',
    values: { ...Object.fromEntries(names.map((name, place) => [name, values[place]])), goal: 150 },
  }));
  const fields = { ...Object.fromEntries(names.map((name) => [name, name])), target: 'goal' };
  const { marks, find } = drawChart({ kind: 'box', data, fields });
  // The axis runs from 0 to the goal of 150, so 75 lies at 109 and 25 at 160.3. The second datum
  // lacks its median and gives neither a box nor a label.
  expect(numbersOf(marks, 'y', 'height')).toEqual([[109, 51.3]]);
  expect(numbersOf(find('[data-pelmora-box-target]'), 'y1')).toEqual([[32]]);
  expect(find('[data-pelmora-box-label]').map((text) => text.textContent)).toEqual(['Пн']);
});
