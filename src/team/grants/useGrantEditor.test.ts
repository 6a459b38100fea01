/*
 * Runs the grant editor against a service whose requests stay open until the test answers or
 * refuses them, which lets it fix the order of replies. A change sends a GET for the newest list
 * and then a PUT of the merged one, so a test can step in before either. The cases cover merging,
 * rollback, several open lists and failures after closing.
 */
import { act, renderHook } from '@testing-library/react-native';
import { refreshDashboards } from '@/dashboards/dashboards';
import { t } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import { resetSessionState } from '@/lib/state/sessionReset';
import { refreshOrgMembers, removeOrgMember } from '@/session/members';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import type { ListOwner } from './accessChanges';
import { useGrantEditor } from './useGrantEditor';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));
jest.mock('@/ui/feedback/saveFeedback');

const OF_ANN = '/orgs/o/members/ann/dashboards';
const OF_A = '/orgs/o/dashboards/a/grants';

beforeEach(async () => {
  // The stores live at module level, so changes from one test would otherwise show up in the next.
  resetSessionState();
  forgetRequests();
  jest.clearAllMocks();
  // Members and dashboards must be loaded: a failed change whose member or dashboard isn't found
  // counts as gone and is dropped without a notice. Each refresh is left unawaited, as it can
  // finish only after the answer below it.
  void refreshOrgs();
  await answer('GET /orgs/', [{ id: 'o', name: 'Cafe', role: 'admin' }]);
  void refreshOrgMembers();
  const members = ['ann', 'bob'].map((user_id) => ({ user_id, role: 'user' }));
  await answer('GET /orgs/o/members', members, 'newest');
  void refreshDashboards();
  const dashboards = ['a', 'b', 'c', 'x'].map((id) => ({ id, name: id, created_at: '' }));
  await answer('GET /orgs/o/dashboards', dashboards);
});

async function open(owner: ListOwner) {
  const hook = await renderHook(() => useGrantEditor('o', owner));
  return {
    ...hook,
    // A function, so that each call reads the latest render.
    granted: () => hook.result.current.granted,
    toggle: (id: string) => act(async () => hook.result.current.update((ids) => toggleId(ids, id))),
  };
}

const openAnn = async () => {
  const ann = await open({ userId: 'ann' });
  await act(() => answer(`GET ${OF_ANN}`, ['a', 'b']));
  await sent();
  return ann;
};

test('a change shows at once, keeps what a colleague has saved, and is taken back when refused', async () => {
  const ann = await openAnn();
  await ann.toggle('c');
  expect(ann.granted()).toEqual(['a', 'b', 'c']);
  // The colleague has removed b and added x. Only the user's own difference, adding c, is put on
  // top, so b stays away.
  await act(() => answer(`GET ${OF_ANN}`, ['a', 'x']));
  expect((await sent()).at(-1)).toEqual([`PUT ${OF_ANN}`, { dashboard_ids: ['a', 'x', 'c'] }]);
  await act(() => answer(`PUT ${OF_ANN}`, ['a', 'x', 'c']));
  expect(ann.granted()).toEqual(['a', 'x', 'c']);

  await ann.toggle('a');
  await act(() => answer(`GET ${OF_ANN}`, ['a', 'x', 'c']));
  expect(ann.granted()).toEqual(['x', 'c']);
  // The refusal removes the change from the shared store, and the last saved list shows through
  // again.
  await act(() => refuse(`PUT ${OF_ANN}`, 'FORBIDDEN', 403));
  expect(ann.granted()).toEqual(['a', 'x', 'c']);
  expect(notifySaveFailed).toHaveBeenCalledTimes(1);
});

test('a change shows on every other list too, however old the reply that brings it', async () => {
  const ann = await openAnn();
  const bob = await open({ userId: 'bob' });
  const ofA = await open({ dashboardId: 'a' });
  await ann.toggle('a');
  // Ann's change is still pending here; it names her, so Bob's list keeps its a.
  await act(() => answer(`GET /orgs/o/members/bob/dashboards`, ['a']));
  expect(bob.granted()).toEqual(['a']);
  await act(() => answer(`GET ${OF_ANN}`, ['a', 'b']));
  await act(() => answer(`PUT ${OF_ANN}`, ['b']));
  // Asked for before the change.
  await act(() => answer(`GET ${OF_A}`, ['ann', 'bob']));
  // This list was requested before the save was counted, so the change is applied to the reply and
  // removes ann.
  expect(ofA.granted()).toEqual(['bob']);

  // A colleague has given it back since.
  await ofA.unmount();
  const reopened = await open({ dashboardId: 'a' });
  await act(() => answer(`GET ${OF_A}`, ['ann', 'bob']));
  // Requested after the save, so the reply already reflects it and stands as it is.
  expect(reopened.granted()).toEqual(['ann', 'bob']);
});

test.each([
  ['refused', 'FORBIDDEN', 403, 'dm.accessNotChanged'],
  ['unanswered', 'NETWORK', undefined, 'dm.accessUnclear'],
] as const)(
  'a change that was %s is told after its list was closed',
  async (_, code, status, text) => {
    const ann = await openAnn();
    await ann.toggle('a');
    await ann.unmount();
    // Refusing the GET is enough: the save fails before any PUT. With the editor unmounted, the
    // message goes through `notifyFailed`, and its text depends on whether the outcome is known.
    await refuse(`GET ${OF_ANN}`, code, status);
    expect(notifyFailed).toHaveBeenCalledWith(t(text));
  },
);

test('nothing is told of a change once the member has gone', async () => {
  const ann = await openAnn();
  await ann.toggle('a');
  // With ann no longer among the members, `changeAccess` resolves to undefined instead of
  // throwing, so neither notice is reached.
  void removeOrgMember('ann');
  await answer('DELETE /orgs/o/members/ann');
  await act(() => refuse(`GET ${OF_ANN}`, 'MEMBER_NOT_FOUND', 404));
  expect(notifyFailed).not.toHaveBeenCalled();
  expect(notifySaveFailed).not.toHaveBeenCalled();
});
