/*
 * Checks on which side of its card a menu lands in a window 874 high.
 */
import { menuTop, ROW_HEIGHT } from './menuPlace';

const WINDOW = 874;

// With no insets the limit is 866: from 786 one row ends at 838, two at 890, so they go to 474 -
// 12 - 104 = 358.
test.each([
  ['below its card', { y: 100, h: 200, rows: 5, insets: [0, 0] }, 312],
  ['just fits below', { y: 474, h: 300, rows: 1, insets: [0, 0] }, 786],
  ['one row more goes above', { y: 474, h: 300, rows: 2, insets: [0, 0] }, 358],
  ['the bar at the bottom takes its room', { y: 474, h: 300, rows: 1, insets: [0, 48] }, 410],
  ['over a card that fills the window', { y: 60, h: 800, rows: 5, insets: [40, 0] }, 48],
])('%s', (_, { y, h, rows, insets: [top = 0, bottom = 0] }, expected) => {
  expect(menuTop(y, h, rows * ROW_HEIGHT, WINDOW, top, bottom)).toBe(expected);
});
