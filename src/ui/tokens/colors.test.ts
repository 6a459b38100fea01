/*
 * Checks colour mixing, with shares outside 0 to 1 and NaN, and translucent colours. Halfway
 * between 0x0C and 0xFF is 133.5, rounded to 134, which is 86 in hex.
 */
import { mixColors, withAlpha } from './colors';

test.each([
  [0, '#0A0B0C'],
  [0.5, '#858586'],
  [1, '#FFFFFF'],
  [7, '#FFFFFF'],
  [-1, '#0A0B0C'],
  [Number.NaN, '#0A0B0C'],
])('a mix with the share %s', (share, mixed) => {
  expect(mixColors('#0a0b0c', '#ffffff', share)).toBe(mixed);
});

test('a translucent colour', () => {
  expect(withAlpha('#2E45F0', 0.5)).toBe('rgba(46, 69, 240, 0.5)');
});
