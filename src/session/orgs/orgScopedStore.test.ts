/*
 * Checks the organisation-scoped store against late, reordered and refused replies. A request
 * stays pending until a test settles it by method and path, so the order of those calls is the
 * order in which replies reach the store. The tests start in organisation 'a' with mail and push
 * both false.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { answer, api, forgetRequests, refuse } from '../testing/heldService';
import { createOrgScopedStore } from './orgScopedStore';
import { currentOrgId } from './orgStores';

// With false the store could not be claimed, so neither `load` nor `send` would run.
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

type Settings = Record<string, boolean>;

const store = createOrgScopedStore<Settings>({
  load: (orgId) => api(`/${orgId}`) as Promise<Settings>,
  empty: {},
});

const turnOn = (name: string) =>
  store
    .mutateOptimistically(
      () => api(`/${name}`),
      (settings) => ({ ...settings, [name]: true }),
    )
    .catch(() => {});

beforeEach(async () => {
  resetSessionState();
  forgetRequests();
  currentOrgId.set('a');
  void store.refresh();
  await answer('GET /a', { mail: false, push: false });
});

test('replies slower than the refreshes are shown as they come, but never an older one after a newer', async () => {
  void store.refresh();
  void store.refresh();
  void store.refresh();
  await answer('GET /a', { mail: true });
  expect(store.get()).toEqual({ mail: true });
  // This settles the third request, so the second, answered next, is older than what is shown.
  await answer('GET /a', { push: true }, 'newest');
  await answer('GET /a', { mail: false });
  expect([store.get(), store.isRefreshing()]).toEqual([{ push: true }, false]);
});

test('a rollback takes back its own edit and no other', async () => {
  void turnOn('mail');
  void turnOn('push');
  expect(store.get()).toEqual({ mail: true, push: true });
  await answer('GET /push');
  // Rolling back recomputes the value from `confirmed`, which holds push by now; a snapshot from
  // before the mail edit would lose it.
  await refuse('GET /mail');
  expect(store.get()).toEqual({ mail: false, push: true });
});

// After the logout 'a' is claimed again, so the organisation's id cannot expose the late reply;
// the replaced list of edits does.
test.each([
  ['an organisation switch', 'b', () => {}],
  ['a logout', 'a', resetSessionState],
])('an optimistic edit does not outlive %s', async (_, next, leave) => {
  void turnOn('mail');
  leave();
  currentOrgId.set(next);
  void store.refresh();
  await answer(`GET /${next}`, { mail: false });
  expect(store.get()).toEqual({ mail: false });
  await answer('GET /mail');
  expect(store.get()).toEqual({ mail: false });
});

test('a reply that replaces everything does not undo for long what was changed after its request', async () => {
  const save = (name: string) =>
    store.mutate(
      () => api(`/${name}`) as Promise<Settings>,
      (_, reply) => reply,
    );
  void save('older');
  void save('newer');
  await answer('GET /newer', { mail: true, push: true });
  // Applied last, this turns push off for a moment. The count of changes has moved since its
  // request, so `mutate` starts the refresh answered next.
  await answer('GET /older', { mail: true, push: false });
  await answer('GET /a', { mail: true, push: true });
  expect(store.get()).toEqual({ mail: true, push: true });
});

test('a change that is saved after a look into another organisation is shown', async () => {
  void turnOn('mail');
  currentOrgId.set('b');
  void store.refresh();
  currentOrgId.set('a');
  void store.refresh();
  await answer('GET /a', { mail: false });
  // Both switches started the store over, so this reply's edit is not applied; instead it sets off
  // the refresh answered next.
  await answer('GET /mail');
  await answer('GET /a', { mail: true });
  expect(store.get()).toEqual({ mail: true });
});

test('a refused deletion brings its row back only if the newest reply lists it', async () => {
  const remove = () =>
    store
      .mutateOptimistically(
        () => api('/deletion'),
        ({ push }): Settings => ({ push: push === true }),
      )
      .catch(() => {});
  void remove();
  await refuse('GET /deletion');
  expect(store.get()).toEqual({ mail: false, push: false });

  void remove();
  void store.refresh();
  // Mail is missing from the confirmed value now, so dropping the refused edit cannot restore it.
  await answer('GET /a', { push: false });
  await refuse('GET /deletion');
  expect(store.get()).toEqual({ push: false });
});
