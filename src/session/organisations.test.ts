/*
 * Checks how the list of organisations, the current one and its points and members behave when
 * replies come late, fail or arrive in another session. A test starts an action without awaiting
 * it, then answers or refuses its requests one by one, and awaits the action only at the end. The
 * requests must therefore be answered in the order in which the code makes them. What a test
 * leaves in the stores and in storage is cleared before the next.
 */
import { renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import {
  getCurrentOrgId,
  getCurrentOrgObject,
  setCurrentOrg,
  setCurrentOrgById,
} from './currentOrg';
import { usePendingOrglessOnboarding } from './intents/onboardingIntents';
import { getOrgMembers, refreshOrgMembers, removeOrgMember } from './members';
import {
  createOrganization,
  getOrganizations,
  getOrgsHydrated,
  leaveOrg,
  refreshOrgs,
  renameOrganization,
  saveOrgAbout,
} from './organisations';
import { getPoints, getPointsLoadState, refreshPoints, removePoint, savePoint } from './points';
import { answer, forgetRequests, refuse, sent, settle } from './testing/heldService';

jest.mock('@/api/client', () => jest.requireActual('./testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

/**
 * The shape of a service record: points_count here becomes pointsCount in the stores.
 */
const org = (id: string, name = id) => ({ id, name, role: 'admin', points_count: 2 });
const point = (id: string) => ({ id, name: id, city: 'Almaty', city_id: 'c1', currency: 'KZT' });
const ids = (list: { id: string }[]) => list.map(({ id }) => id).join();

/**
 * The pending intent is read through its hook, so a component is mounted just long enough to take
 * the value.
 */
async function pendingOnboarding() {
  const { result, unmount } = await renderHook(usePendingOrglessOnboarding);
  await unmount();
  return result.current;
}

async function signIn(...list: object[]) {
  // Not awaited yet: the refresh can't finish before its request is answered on the next line.
  const loading = refreshOrgs();
  await answer('GET /orgs/', list);
  await loading;
}

beforeEach(async () => {
  resetSessionState();
  await settle();
  forgetRequests();
  // A saved id or name would decide which organisation the next sign-in starts with.
  await keyValueStore.remove('pelmora.currentOrgId');
  await keyValueStore.remove('pelmora.currentOrg');
});

const saved = () =>
  Promise.all(['pelmora.currentOrgId', 'pelmora.currentOrg'].map((key) => keyValueStore.get(key)));

// Columns: title, saved id, saved name, current organisation afterwards, and what is then saved as
// id and name. Once an organisation is chosen, its id is stored and the saved name removed. Two
// organisations are called C, so that name can't decide: nothing is chosen and the name stays
// saved.
test.each([
  ['the saved one', 'b', 'A', 'b', ['b', null]],
  ['the one of the saved name', null, 'B', 'b', ['b', null]],
  ['the first when the name is gone', 'gone', 'Gone', 'a', ['a', null]],
  ['none when two have the name', null, 'C', null, [null, 'C']],
  ['the first when nothing is saved', null, null, 'a', ['a', null]],
])('a start goes on with %s', async (_, savedId, savedName, current, savedThen) => {
  if (savedId) await keyValueStore.set('pelmora.currentOrgId', savedId);
  if (savedName) await keyValueStore.set('pelmora.currentOrg', savedName);
  await signIn(org('a', 'A'), org('b', 'B'), org('c1', 'C'), org('c2', 'C'));
  expect([getCurrentOrgId(), getOrgsHydrated()]).toEqual([current, true]);
  expect(await saved()).toEqual(savedThen);
});

test('only the newest list of organisations counts', async () => {
  const first = refreshOrgs();
  const second = refreshOrgs();
  // This reply goes to the older request. It is ignored, and the list doesn't count as hydrated
  // until the newer one is answered.
  await answer('GET /orgs/', [org('old')]);
  expect([getOrganizations(), getOrgsHydrated()]).toEqual([[], false]);
  await answer('GET /orgs/', [org('new')]);
  await Promise.all([first, second]);
  expect(ids(getOrganizations())).toBe('new');
});

test('an organisation that was created while its founder signed out stays out of the next session', async () => {
  const creating = createOrganization(' Cafe ', 'kz');
  // With no organisations held, the creation asks for the list before it posts.
  await answer('GET /orgs/', []);
  resetSessionState();
  await answer('POST /orgs/', org('cafe'));
  // The caller still gets the id, although the changed session keeps the organisation out of the
  // stores.
  expect(await creating).toBe('cafe');
  expect([getOrganizations(), getCurrentOrgId()]).toEqual([[], null]);
});

test('leaving the last organisation asks for another one, but not whoever signs in next', async () => {
  await signIn(org('a'));
  const leaving = leaveOrg();
  // Signing out while the leave is under way: the reply then belongs to a session that has ended,
  // so no onboarding is requested.
  resetSessionState();
  await answer('POST /orgs/a/leave');
  await leaving;
  expect(await pendingOnboarding()).toBeNull();

  await signIn(org('a'));
  const leavingAgain = leaveOrg();
  await answer('POST /orgs/a/leave');
  // The empty list after leaving is what triggers the request for onboarding.
  await answer('GET /orgs/', []);
  await leavingAgain;
  expect(await pendingOnboarding()).toEqual({ at: expect.any(Number) });
});

test('a new organisation is current even when the list can not be had', async () => {
  await signIn(org('a'));
  const creating = createOrganization('Cafe', 'kz');
  await answer('POST /orgs/', org('cafe'));
  await refuse('GET /orgs/');
  await creating;
  // The reply above has no country, so kz can only come from what was passed to the creation.
  expect(getCurrentOrgObject()).toMatchObject({ id: 'cafe', pointsCount: 2, country: 'kz' });
});

test('a switch during the creation of an organisation is not undone by its reply', async () => {
  await signIn(org('a'), org('b'));
  const creating = createOrganization('Cafe', 'kz');
  // The creation began in a. As b is current when the reply comes, cafe joins the list without
  // becoming current.
  setCurrentOrg('b');
  await answer('POST /orgs/', org('cafe'));
  await answer('GET /orgs/', [org('a'), org('b'), org('cafe')]);
  await creating;
  expect([ids(getOrganizations()), getCurrentOrgId()]).toEqual(['a,b,cafe', 'b']);
});

test('leaving counts although the list can not be had', async () => {
  await signIn(org('a'), org('b'));
  const leaving = leaveOrg();
  await answer('POST /orgs/a/leave');
  // Without a new list, a is dropped locally and b, the first one left, becomes current.
  await refuse('GET /orgs/');
  await leaving;
  expect([ids(getOrganizations()), getCurrentOrgId()]).toEqual(['b', 'b']);
});

test('a push for an unknown organisation looks once whether there is a new one', async () => {
  await signIn(org('a'));
  const moving = setCurrentOrgById('b');
  await answer('GET /orgs/', [org('a'), org('b')]);
  expect([await moving, getCurrentOrgId()]).toEqual([true, 'b']);
  // One more look at the list doesn't find c either, so the result is false and b stays current.
  const lost = setCurrentOrgById('c');
  await answer('GET /orgs/', [org('a'), org('b')]);
  expect([await lost, getCurrentOrgId()]).toEqual([false, 'b']);
});

test('members of the organisation before are neither kept nor let in late', async () => {
  await signIn(org('a'), org('b'));
  // Nothing here asks for the members: signing in has made a current, and that loads them.
  await answer('GET /orgs/a/members', [{ user_id: 'ann' }]);
  expect(getOrgMembers()).toHaveLength(1);
  // Asked for while a is current and answered only after the switch to b, so the two members in
  // the reply must not appear.
  const late = refreshOrgMembers();
  setCurrentOrg('b');
  expect(getOrgMembers()).toEqual([]);
  await answer('GET /orgs/a/members', [{ user_id: 'ann' }, { user_id: 'bo' }]);
  await late;
  expect(getOrgMembers()).toEqual([]);
});

test('a refresh that fails hides nothing', async () => {
  await signIn(org('a'));
  await refuse('GET /orgs/a/points');
  // Nothing has been loaded yet, so the failure shows as an error. Later, with p1 held, a failed
  // refresh rejects for its caller but leaves the list and the status ready.
  expect(getPointsLoadState().status).toBe('error');
  const retry = refreshPoints();
  await answer('GET /orgs/a/points', [point('p1')]);
  await retry;
  const refresh = refreshPoints();
  await refuse('GET /orgs/a/points');
  await expect(refresh).rejects.toThrow('NETWORK');
  expect([ids(getPoints()), getPointsLoadState().status]).toEqual(['p1', 'ready']);
});

describe('the write decides', () => {
  beforeEach(async () => {
    await signIn(org('a'));
    await answer('GET /orgs/a/points', [point('p1')]);
    await answer('GET /orgs/a/members', [{ user_id: 'ann' }]);
    // Takes the requests of the setup out of the record, so that a test sees only its own.
    await sent();
  });

  test('a point that was created is there although the reload fails', async () => {
    const saving = savePoint({ name: 'New', cityId: 'c1', currency: 'KZT' });
    await answer('POST /orgs/a/points', point('p2'));
    // The reload after the write fails, so p2 can only come from the reply to the POST.
    await refuse('GET /orgs/a/points');
    await saving;
    expect(ids(getPoints())).toBe('p1,p2');
  });

  test('changes and removals show although the reload fails', async () => {
    const saving = savePoint({ id: 'p1', name: 'Renamed', cityId: null, currency: 'USD' });
    // Changing an existing point first fetches the list, then sends the PATCH, then reloads.
    await answer('GET /orgs/a/points', [point('p1')]);
    await answer('PATCH /orgs/a/points/p1');
    await refuse('GET /orgs/a/points');
    await saving;
    expect(getPoints()).toMatchObject([{ name: 'Renamed', cityId: null, currency: 'USD' }]);
    const removing = [removePoint('p1'), removeOrgMember('ann')];
    await answer('DELETE /orgs/a/points/p1');
    await answer('DELETE /orgs/a/members/ann');
    await refuse('GET /orgs/a/points');
    await refuse('GET /orgs/a/members');
    await Promise.all(removing);
    expect([getPoints(), getOrgMembers()]).toEqual([[], []]);
  });

  test('a new currency leaves the name that a colleague has given the point meanwhile', async () => {
    // The name is the one already held, so only the currency counts as changed. The fresh list
    // brings Garden, and that is sent along with USD. The PATCH is left unanswered, hence no
    // await.
    void savePoint({ id: 'p1', name: 'p1', cityId: 'c1', currency: 'USD' });
    await answer('GET /orgs/a/points', [{ ...point('p1'), name: 'Garden' }]);
    expect((await sent()).at(-1)).toEqual([
      'PATCH /orgs/a/points/p1',
      { name: 'Garden', city_id: 'c1', currency: 'USD' },
    ]);
  });

  test('a refused change shows nowhere', async () => {
    const removing = removePoint('p1');
    // A refused write rejects for the caller, and p1 stays because the list changes only after
    // acceptance.
    await refuse('DELETE /orgs/a/points/p1', 'FORBIDDEN');
    await expect(removing).rejects.toThrow('FORBIDDEN');
    expect(ids(getPoints())).toBe('p1');
  });

  test('a list that was asked for before a new name does not undo it', async () => {
    const refresh = refreshOrgs();
    const renaming = renameOrganization('a', 'Garden');
    await answer('PATCH /orgs/a');
    await renaming;
    // This reply still has the old name, as it was asked for before the change. It is not applied;
    // the refresh asks a second time and takes that answer.
    await answer('GET /orgs/', [org('a')]);
    expect(getCurrentOrgObject()?.name).toBe('Garden');
    await answer('GET /orgs/', [org('a', 'Garden')]);
    await refresh;
    expect(getCurrentOrgObject()?.name).toBe('Garden');
  });

  test('what says the same is not sent', async () => {
    // Trimmed, this equals the current name; the next is blank, and a blank description equals one
    // that was never set.
    await renameOrganization('a', ' a ');
    await renameOrganization('a', '  ');
    await saveOrgAbout('a', '  ');
    expect(await sent()).toEqual([]);
    const saving = saveOrgAbout('a', ' Coffee ');
    await answer('PATCH /orgs/a');
    await saving;
    expect(getCurrentOrgObject()?.about).toBe('Coffee');
  });
});
