/*
 * Checks the switch-off on a fake collector, then on the installed animation library, where an
 * upgrade that changes its internals would show.
 */
import {
  disableAnimationSettledSync,
  disableSettledPropsSync,
  settledSyncState,
} from './settledProps';

test('a timer that already runs is stopped, and none starts again', () => {
  const collector = { intervalId: 7, registerInterval: jest.fn(), unregisterInterval: jest.fn() };
  // Kept aside because the call below replaces this method on the collector.
  const { registerInterval } = collector;
  expect(disableSettledPropsSync(collector)).toBe(true);
  expect(collector.unregisterInterval).toHaveBeenCalled();
  collector.registerInterval();
  expect(registerInterval).not.toHaveBeenCalled();
  expect(disableSettledPropsSync(null)).toBe(false);
});

test('the installed animation engine has such a timer', () => {
  expect(disableAnimationSettledSync()).toBe(true);
  expect(settledSyncState()).toBe('off');
});
