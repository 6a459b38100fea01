/*
 * Checks with fake timers that a deferred action runs at most once, whether run() or the delay
 * comes first.
 */
import { createDeferredAction } from './deferredAction';

test('runs once, when the menu has gone or after its time at the latest', () => {
  jest.useFakeTimers();
  const ran: string[] = [];
  const afterMenu = createDeferredAction(420);
  afterMenu.defer(() => ran.push('closed'));
  afterMenu.run();
  jest.advanceTimersByTime(1_000);
  afterMenu.defer(() => ran.push('late'));
  jest.advanceTimersByTime(419);
  expect(ran).toEqual(['closed']);
  jest.advanceTimersByTime(1);
  // The timer has already emptied it, so this run does nothing.
  afterMenu.run();
  expect(ran).toEqual(['closed', 'late']);
  jest.useRealTimers();
});
