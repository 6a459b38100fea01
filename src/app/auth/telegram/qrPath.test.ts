/*
 * Checks the path of one row, border offset and run lengths included.
 */
import { rowPath } from './qrPath';

test('a row is drawn in its runs of dark modules', () => {
  expect(rowPath([true, true, true, false, false, true], 0)).toBe('M4 4h3v1h-3zM9 4h1v1h-1z');
});
