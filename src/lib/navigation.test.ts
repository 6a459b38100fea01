/*
 * Checks that a route request waits in module state until a navigator takes it. That state
 * outlives a test, so the first one releases what it has set up.
 */
import { holdRoutes, openRoute, provideNavigator } from './navigation';

const TEAM = { action: 'open', name: 'org-team', params: { orgId: 'o1' } };

test('a route opened before the stack is ready opens once it is, and only once', () => {
  expect(openRoute('training')).toBe(false);
  const asked = jest.fn();
  const release = holdRoutes(asked);
  expect(openRoute('org-team', { orgId: 'o1' })).toBe(true);
  expect(asked).toHaveBeenCalledTimes(1);
  const navigate = jest.fn();
  // Provides a navigator and withdraws it at once. This call takes the held request; the next
  // finds none, so `navigate` has run only once.
  provideNavigator(navigate)();
  provideNavigator(navigate)();
  release();
  expect(navigate.mock.calls).toEqual([[TEAM]]);
});

test('a stack that is there before the holder, as after a second sign-in, still gets the routes', () => {
  const navigate = jest.fn();
  provideNavigator(navigate);
  holdRoutes();
  openRoute('org-team', { orgId: 'o1' });
  expect(navigate.mock.calls).toEqual([[TEAM]]);
});
