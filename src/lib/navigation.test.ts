import { holdRoutes, openHeldRoute, openRoute, provideNavigator } from './navigation';

test('a screen asked for before the screens are there opens once they are, and only once', () => {
  expect(openRoute('training')).toBe(false);
  const asked = jest.fn();
  holdRoutes(asked);
  expect(openRoute('org-team', { orgId: 'o1' })).toBe(true);
  expect(asked).toHaveBeenCalledTimes(1);
  const open = jest.fn();
  provideNavigator(open);
  openHeldRoute();
  openHeldRoute();
  expect(open.mock.calls).toEqual([
    [{ action: 'open', name: 'org-team', params: { orgId: 'o1' } }],
  ]);
});
