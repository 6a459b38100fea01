/*
 * Checks how a version string chooses the backdrop, and that a stuck card is dropped only once its
 * opening is old enough. Jest's fake timers move `Date.now()` along with the timeouts, so the ages
 * the heal compares are exact.
 */
import { track } from '@/analytics/analytics';
import {
  cardBackdropFor,
  cardProgress,
  openCardCount,
  scheduleCardStackHeal,
  setCardOpen,
} from './cardStack';

jest.mock('@/analytics/analytics', () => ({ track: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['17', 'scale'],
  ['26.1', 'cover'],
  ['', 'scale'],
])('the backdrop of version "%s"', (version, backdrop) => {
  // An empty version parses to NaN, which is not at least 26, so it falls to `scale`.
  expect(cardBackdropFor(version)).toBe(backdrop);
});

test('a card left behind by a change of screen gives the app its size back', () => {
  setCardOpen('1', true, 'dashboard_picker');
  cardProgress.set(1);

  // The card opens at 0 and the screen changes at 1500 ms, so the cutoff is 1500 - 2000 = -500 and
  // the opening counts as recent.
  jest.advanceTimersByTime(1500);
  scheduleCardStackHeal();
  jest.advanceTimersByTime(900);
  expect(openCardCount.get()).toBe(1); // it has only just opened, on the new screen

  // This change comes at 2400 ms, which puts the cutoff at 400, after the opening; the check then
  // runs at 3300 ms.
  scheduleCardStackHeal();
  jest.advanceTimersByTime(900);
  expect([openCardCount.get(), cardProgress.get()]).toEqual([0, 0]);
  expect(track).toHaveBeenCalledWith('card_stack_healed', {
    sheets: 'dashboard_picker',
    count: 1,
    opened_ago_ms: 3300,
  });
});
