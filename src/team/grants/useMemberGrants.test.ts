/*
 * Checks the limit on parallel grant requests, and that unmounting stops those still waiting their
 * turn.
 */
import { renderHook } from '@testing-library/react-native';
import { refreshOrgMembers } from '@/session/members';
import { refreshOrgs } from '@/session/organisations';
import { answer, sent } from '@/session/testing/heldService';
import { useMemberGrants } from './useMemberGrants';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

test('a large team’s access is asked for in turn, and no further once its screen has closed', async () => {
  void refreshOrgs();
  await answer('GET /orgs/', [{ id: 'a', name: 'A', role: 'admin' }]);
  void refreshOrgMembers();
  const team = Array.from({ length: 20 }, (_, n) => ({ user_id: `m${n}`, role: 'user' }));
  await answer('GET /orgs/a/members', team, 'newest');
  // Takes the setup's requests out of the way, so that the next call counts only the hook's own.
  await sent();

  const { unmount } = await renderHook(() => useMemberGrants(true));
  expect(await sent()).toHaveLength(8);
  await answer('GET /orgs/a/members/m0/dashboards', []);
  // One answer frees one place, so exactly one further member is asked for.
  expect(await sent()).toHaveLength(1);
  await unmount();
  // This frees a place too, but the loader checks the mount guard before each request and throws
  // instead of sending.
  await answer('GET /orgs/a/members/m1/dashboards', []);
  expect(await sent()).toEqual([]);
});
