/*
 * Checks the menu's place and height against worked numbers for several rows and windows.
 */
import { holdMenuPlace } from './holdMenuPlace';

const PHONE = { width: 402, height: 874 };
const INSETS = { top: 24, bottom: 24 };
const FOUR = [{}, {}, {}, { destructive: true }];
const row = { x: 20, y: 200, width: 362, height: 56 };

// Under the row, top is 200 + 56 + 6 = 262 and left is 20 + 362 - 250 = 132. At y 700 the menu
// would end at 762 + 192 = 954, beyond the limit of 874 - 32 = 842, so it moves up to 700 - 192 -
// 6 = 502.
test.each([
  ['under the row', row, PHONE, { left: 132, top: 262, up: false, height: 192 }],
  ['above a low row', { ...row, y: 700 }, PHONE, { left: 132, top: 502, up: true }],
  ['below the status bar', row, { width: 402, height: 400 }, { top: 32, up: true }],
  ['off the left edge', { ...row, x: 10, width: 90 }, PHONE, { left: 16 }],
  ['inside a narrow window', row, { width: 260, height: 874 }, { left: -6 }],
])('%s', (_, anchor, window, place) => {
  expect(holdMenuPlace(anchor, FOUR, window, INSETS)).toMatchObject(place);
});

test('a destructive action alone at the top needs no band', () => {
  const { height } = holdMenuPlace(row, [{ destructive: true }, {}, {}, {}], PHONE, INSETS);
  expect(height).toBe(184);
});
