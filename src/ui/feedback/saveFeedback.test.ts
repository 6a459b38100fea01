/*
 * Checks which toast a save leaves behind, and what it returns, for successes, failures and saves
 * that outlive their organisation or session. A host opened before each test records the latest
 * toast, and the error report is mocked.
 */
import { reportClientError } from '@/analytics/analytics';
import { ApiError } from '@/api/errors';
import { resetSessionState } from '@/lib/state/sessionReset';
import { currentOrgId } from '@/session/orgs/orgStores';
import { saveWithFeedback } from './saveFeedback';
import { openToastHost, type Toast } from './toast';

jest.mock('@/analytics/analytics', () => ({ reportClientError: jest.fn() }));

let shown: Toast | null;
let close: () => void;
beforeEach(() => {
  shown = null;
  close = openToastHost((toast) => (shown = toast));
});
// Hosts are registered outside the test, so each one has to be closed before the next test opens
// its own.
afterEach(() => close());

const fails = (error: unknown) => async () => {
  throw error;
};

/**
 * The general text is taken from an error with an unknown code, so the test needn't repeat its
 * wording.
 */
const UNEXPECTED = new ApiError('SOMETHING', 'stack trace').message;
const EXPLAINED = new ApiError('EMAIL_ALREADY_TAKEN', 'Этот адрес уже занят');

// The third column is the caller's own text. It gives way to an explanation from the service and
// stands in for a missing one; without either the general text is shown.
test.each([
  ['the service explains it', EXPLAINED, 'Не сохранилось', 'Этот адрес уже занят'],
  ['the service says nothing', new ApiError('SOMETHING', ''), 'Не сохранилось', 'Не сохранилось'],
  ['nobody says anything', new TypeError('x is undefined'), undefined, UNEXPECTED],
])('a failed save: %s', async (_, error, failed, message) => {
  expect(await saveWithFeedback(fails(error), { failed })).toEqual({ ok: false, error });
  expect(shown).toEqual({ message, placement: 'edge', tone: 'error' });
  expect(reportClientError).toHaveBeenLastCalledWith(error, 'save_failed');
});

test('a save tells of its success only when it has words for it', async () => {
  const rename = async () => 'Kitchen';
  expect(await saveWithFeedback(rename, {})).toEqual({ ok: true, value: 'Kitchen' });
  expect(shown).toBeNull();
  await saveWithFeedback(rename, { saved: 'Переименовано', placement: 'tabbar' });
  expect(shown).toEqual({ message: 'Переименовано', placement: 'tabbar', tone: 'success' });
});

/**
 * Built from the current id, so it differs from it even after an earlier case has switched.
 */
const switchOrg = () => currentOrgId.set(`${currentOrgId.get()}-next`);

test.each([
  ['a success after an organisation switch', switchOrg, async () => {}, undefined],
  ['a failure after an organisation switch', switchOrg, fails(EXPLAINED), 'error'],
  ['a success after a sign-out', resetSessionState, async () => {}, undefined],
  ['a failure after a sign-out', resetSessionState, fails(EXPLAINED), undefined],
])('%s', async (_, leave, save, tone) => {
  // Not awaited yet: the save notes its session and organisation when it is called, and `leave`
  // must change them before the outcome is handled.
  const saving = saveWithFeedback(save, { saved: 'Сохранено' });
  leave();
  await saving;
  expect(shown?.tone).toBe(tone);
});
