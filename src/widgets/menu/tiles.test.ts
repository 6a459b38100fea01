/*
 * Checks the row limits: a height of 900 gives 18 rows, cut to 10.
 */
import { tileGrid } from './tiles';

test.each([
  [300, 120, { rows: 2, width: 50, height: 60 }],
  [300, 900, { rows: 10, width: 50, height: 90 }],
  [300, 10, { rows: 1, width: 50, height: 10 }],
])('a card of %d × %d', (w, h, grid) => {
  expect(tileGrid(w, h)).toEqual({ columns: 6, ...grid });
});
