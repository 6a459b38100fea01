/*
 * Drives the budget with a clock set by hand.
 */
import { createRateBudget } from './rateBudget';

test('a flood is cut off, more is allowed with time, and idle hours are not saved up', () => {
  let time = 0;
  const isAllowed = createRateBudget({ burst: 100, perSecond: 2 }, () => time);
  const flood = () => Array.from({ length: 2000 }, isAllowed).filter(Boolean).length;
  expect(flood()).toBe(100);
  time += 5_000;
  expect(flood()).toBe(10);
  // An hour would bring back 7200, but the budget stops at 100.
  time += 3_600_000;
  expect(flood()).toBe(100);
});
