/*
 * Checks the limits on the symbol's size and the wordmark height that follows from it.
 */
import { lockupSizes } from './lockupSizes';

// In the last two rows the minimum of 32 wins, over too little room and over a maximum of 20.
test.each([
  [312, undefined, 40],
  [388, 48, 48],
  [200, undefined, 34],
  [100, undefined, 32],
  [312, 20, 32],
])('a symbol for %i px, of %s at most', (width, largest, symbol) => {
  expect(lockupSizes(width, largest).symbol).toBe(symbol);
});

test('the letters of the symbol and of the name are of one height', () => {
  expect(lockupSizes(312).wordmarkHeight).toBeCloseTo(23.11, 2);
});
