/*
 * Pins exact hex strings for the colour code, from channel rounding up to gradients, the
 * own-colour field and the generated widget palettes. A change to any step of the conversion shows
 * up here as another string.
 */
import { generatedPalette } from './generatedPalette';
import { desaturate, hexOf, hlsHex } from './hls';
import { fieldColor, fieldPoint } from './ownColorField';
import { colorGradient } from './palette';

// 22.5 goes down to 22 (16) and 23.5 up to 24 (18); -3 and 300 are clamped to 00 and FF. The last
// line checks that the result is in lower case.
test('channels round half to even and stay in range', () => {
  expect([hexOf([22.5, 23.5, 255.4]), hexOf([-3, 300, 0.5])]).toEqual(['#1618FF', '#00FF00']);
  expect(hlsHex(-2, 0.5, 0.5)).toBe(hlsHex(358, 0.5, 0.5));
  expect(desaturate('#FF0000')).toBe('#542e2e');
});

// Names match exactly, so "Blue" falls back to blue just as the number 7 does.
test.each([
  ['#FF0000', ['#FF1F1F', '#E00000']],
  ['Blue', ['#5670FF', '#2E45ED']],
  [7, ['#5670FF', '#2E45ED']],
])('the gradient of %s', (color, stops) => {
  expect(colorGradient(color)).toEqual(stops);
});

// Two decimals at most, as the hex string between the two calls keeps only whole channels.
test('a colour picked on the field is found there again', () => {
  const { u, v } = fieldPoint(fieldColor(0.8, 0.3));
  expect(u).toBeCloseTo(0.8, 2);
  expect(v).toBeCloseTo(0.3, 2);
});

// Index 9 wraps to slot 3 and -1 takes the last one; a missing or malformed accent becomes the
// default.
test.each([
  ['dark', '#2E45F0', 0, '#1F2C8C', '#111A4C'],
  ['dark', 'nonsense', 1, '#30229D', '#181355'],
  ['dark', undefined, 2, '#0E359F', '#081F56'],
  ['dark', '#2E45F0', 9, '#181D95', '#0D1250'],
  ['dark', '#2E45F0', 4, '#141D5C', '#0B1132'],
  ['dark', '#2E45F0', -1, '#1B3189', '#0E1C4A'],
  ['light', '#2E45F0', 0, '#FFFFFF', '#F5F6FF'],
] as const)('the %s palette of %s, index %i', (theme, accent, index, base, end) => {
  expect(generatedPalette(theme, accent, index)).toEqual({ base, end, theme });
});

test('a bright accent is darkened until text is readable on it', () => {
  expect(generatedPalette('dark', '#FFD700', 0).base).toBe('#7F6E13');
});
