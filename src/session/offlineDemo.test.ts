/*
 * Checks the session stores without a service: lists come from demo data and changes are applied
 * locally. The steps build on each other within one test, so their order matters.
 */
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { getCurrentOrgObject, setCurrentOrg } from './currentOrg';
import { getFeedLoadState, refreshFeed } from './feed';
import { confirmEmailChange, getMe, saveName } from './me';
import { getOrgMembers, renameOrgMember } from './members';
import { getOrganizations, refreshOrgs, renameOrganization } from './organisations';
import { getPoints, removePoint, savePoint } from './points';

// A request that gets out by mistake rejects instead of reaching a network.
jest.mock('@/api/client', () => ({
  api: () => Promise.reject(new Error('The offline demo asks nobody.')),
}));
jest.mock('@/platform/system/notifications', () =>
  jest.requireActual('@/platform/system/notifications.web'),
);
jest.mock('@/platform/version/buildSettings', () => ({
  buildSettings: { apiBase: '', offlineCode: '42' },
}));

test('without a service every change stays on the device', async () => {
  await Promise.all([refreshOrgs(), refreshFeed(), saveName('Ann')]);
  expect([getOrganizations().length, getMe().name, getFeedLoadState().status]).toEqual([
    36,
    'Ann',
    'ready',
  ]);
  // Offline the code is compared with the offlineCode mocked above, so 41 is refused and 42
  // accepted.
  expect(await confirmEmailChange('41', 'ann@cafe.kz')).toBe(false);
  expect(await confirmEmailChange('42', 'ann@cafe.kz')).toBe(true);

  await renameOrganization(getOrganizations()[1]?.id ?? '', 'Bakery');
  setCurrentOrg(getOrganizations()[1]?.id ?? '');
  expect(getCurrentOrgObject()?.name).toBe('Bakery');
  // The switch is visible in memory but leaves no saved id behind.
  expect(await keyValueStore.get('pelmora.currentOrgId')).toBeNull();

  await savePoint({ name: 'New', currency: 'KZT' });
  await removePoint('p1');
  // The new point has a local id with the prefix p- and stands last, after the demo points that
  // remain.
  expect(getPoints().map((point) => point.id)).toEqual(['p2', 'p3', expect.stringMatching(/^p-/)]);
  await renameOrgMember('m-dina', 'Chef');
  expect(getOrgMembers()[2]).toMatchObject({ name: 'Chef', name_customized: true });
});
