/*
 * Checks the level curve, the bar count and the scrolling through the path text that gets drawn.
 */
import { advanceWaveform, initialWaveform, levelFromMetering, waveformPath } from './waveform';

// For -40 dB, (15 / 45) ** 0.8 is 0.415.
test.each([
  [undefined, 0],
  [Number.NaN, 0],
  [-60, 0],
  [-40, 0.415],
  [0, 1],
])('%s dB', (decibels, level) => expect(levelFromMetering(decibels)).toBeCloseTo(level, 3));

// One bar per 7 units of width, held between 6 and 56.
test.each([
  [0, 6],
  [210, 30],
  [1000, 56],
])('a width of %d has %d bars', (width, bars) => {
  expect(waveformPath(initialWaveform(), width).match(/Z/g)).toHaveLength(bars);
});

test('sound enters at the right, and a late frame scrolls only two steps', () => {
  const bars = waveformPath(advanceWaveform(initialWaveform(), 1, 500), 42).split('Z');
  expect(bars[0]).toBe('M1.70 19.00a1.8 1.8 0 0 1 3.6 0V19.00a1.8 1.8 0 0 1 -3.6 0');
  // The 500 ms are cut to 200, so two loud samples scroll in; the third, live one blends in only
  // as the phase grows.
  expect(bars.flatMap((bar, index) => (bar.includes('V32.00') ? index : []))).toEqual([4, 5]);
});
