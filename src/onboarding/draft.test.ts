/*
 * Tests how `loadDraft` chooses between the copy on the device and the service's. The service is
 * replaced by two spies, `get` and `save`, while the storage code is the real one.
 */
import { onboardingDraft } from '@/api/organisation/onboardingDraft';
import { resetSessionState } from '@/lib/state/sessionReset';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import { clearDraft, editDraft, getDraft, loadDraft, NO_DRAFT } from './draft';

/**
 * The state is partly malformed on purpose: `point` is a string, and the first test expects it to
 * be read as null without losing the other fields.
 */
const ON_SERVER = { active: true, step: 2, state: { orgId: 'new', name: 'Cafe', point: 'junk' } };
const get = jest.spyOn(onboardingDraft, 'get');
const save = jest.spyOn(onboardingDraft, 'save');

// `save` fails by default, so an edit stays marked as unsent unless a test says otherwise.
beforeEach(async () => {
  resetSessionState();
  await removeSessionValues();
  get.mockResolvedValue(ON_SERVER);
  save.mockRejectedValue(new Error('offline'));
});

test('takes over a draft from another device, keeps it offline, and drops it once finished there', async () => {
  expect(await loadDraft()).toMatchObject({ active: true, step: 2, orgId: 'new', point: null });
  get.mockRejectedValue(new Error('offline'));
  expect(await loadDraft()).toMatchObject({ active: true, orgId: 'new' });
  get.mockResolvedValue({ active: false, step: 1, state: {} });
  expect(await loadDraft()).toEqual(NO_DRAFT);
});

// The failed save leaves the cleared draft unsent, so the second load returns it without asking
// the service, whose copy is still active.
test('a finished set-up does not come back because the service missed its end', async () => {
  await loadDraft();
  clearDraft();
  expect(await loadDraft()).toEqual(NO_DRAFT);
  expect(save).toHaveBeenLastCalledWith({ active: false, step: 1, state: {} });
});

test.each([
  ['typing', () => editDraft({ name: 'Typed' }), 'Typed'],
  ['a logout', resetSessionState, ''],
])('a reply that arrives after %s is ignored', async (_, meanwhile, name) => {
  // The change happens inside `get`, after `loadDraft` has noted the local copy and before it
  // compares it again.
  get.mockImplementation(async () => {
    meanwhile();
    return ON_SERVER;
  });
  await loadDraft();
  expect(getDraft().name).toBe(name);
});
