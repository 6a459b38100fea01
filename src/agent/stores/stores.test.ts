/*
 * Tests the stores and their helpers against a held service, where a request stays open until the
 * test answers or refuses it. That lets a test slip a local change or a sign-out between a request
 * and its reply. Session state, timers and recorded requests start afresh before each test.
 */
import { ApiError } from '@/api/errors';
import { resetSessionState } from '@/lib/state/sessionReset';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { aDialog, anAssignment } from '../testing/records';
import {
  getAssignment,
  isMissingAssignment,
  loadAssignment,
  refreshAssignments,
  rememberAssignment,
} from './assignments';
import { cleanPromptLibrary, cleanSuggestions } from './cleanStarters';
import {
  forgetDialog,
  getDialogList,
  markDialogRead,
  refreshDialogs,
  rememberDialog,
} from './dialogList';
import { createOutageGauge, noteCycle } from './outageGauge';

jest.mock('@/api/client', () => ({
  ...jest.requireActual<object>('@/api/client'),
  ...jest.requireActual<object>('@/session/testing/heldService'),
}));

const LIST = 'GET /orgs/o/agent/assignments';
const DIALOGS = 'GET /orgs/o/agent/dialogs';

beforeEach(() => {
  jest.useFakeTimers();
  resetSessionState();
  forgetRequests();
});

/**
 * `meanwhile` runs after the request has begun and before its reply, which is the gap where a
 * change can overtake a poll.
 */
async function pollAssignments(reply: object[], meanwhile = () => {}) {
  const refresh = refreshAssignments('o');
  meanwhile();
  await answer(LIST, reply);
  return refresh;
}

/**
 * The jobs request is refused each time: refreshDialogs must then carry on with no jobs instead of
 * failing.
 */
async function pollDialogs(reply: object[], meanwhile = () => {}) {
  void refreshDialogs('o');
  meanwhile();
  await refuse('GET /orgs/o/agent/jobs');
  await answer(DIALOGS, reply);
  return getDialogList('o');
}

test('a poll replaces only what has changed', async () => {
  const [a, b] = await pollAssignments([anAssignment('a'), anAssignment('b')]);
  await pollAssignments([anAssignment('a'), anAssignment('b', { unread: 1 })]);
  expect(getAssignment('a')).toBe(a);
  expect(getAssignment('b')).not.toBe(b);

  const first = await pollDialogs([aDialog('x'), aDialog('y')]);
  // An equal reply must leave the whole state object in place, not just its rows, or each poll
  // would re-render the list.
  expect(await pollDialogs([aDialog('x'), aDialog('y')])).toBe(first);
  expect((await pollDialogs([aDialog('x')])).dialogs?.[0]).toBe(first.dialogs?.[0]);
});

test('a poll that a change has overtaken does not undo it', async () => {
  await pollAssignments([anAssignment('a')]);
  await pollAssignments([anAssignment('a')], () =>
    rememberAssignment('o', anAssignment('a', { status: 'paused' })),
  );
  expect(getAssignment('a')?.status).toBe('paused');

  // The change in between detaches the first load, so the second call sends its own request. The
  // newer reply is stored first; the older one, with 'paused', comes last and must be ignored.
  void loadAssignment('o', 'a');
  rememberAssignment('o', anAssignment('a', { status: 'active' }));
  void loadAssignment('o', 'a');
  await answer(`${LIST}/a`, anAssignment('a', { short_title: 'New' }), 'newest');
  await answer(`${LIST}/a`, anAssignment('a', { status: 'paused' }));
  expect(getAssignment('a')).toMatchObject({ status: 'active', short_title: 'New' });

  await pollDialogs([aDialog('x')]);
  // forgetDialog counts as an edit made after the request began, so the list without x wins over
  // the reply that still has it.
  expect((await pollDialogs([aDialog('x')], () => forgetDialog('o', 'x'))).dialogs).toEqual([]);
});

test('replies that arrive after a sign-out reach nobody', async () => {
  // The reset ends the session while the request is open, so the session guard must discard the
  // reply.
  await pollAssignments([anAssignment('a')], resetSessionState);
  expect(getAssignment('a')).toBeNull();
  expect((await pollDialogs([aDialog('x')], resetSessionState)).dialogs).toBeNull();
});

test('loads of one assignment share a request, and remember that it is gone', async () => {
  const loads = Promise.allSettled([loadAssignment('o', 'a'), loadAssignment('o', 'a')]);
  await refuse(`${LIST}/a`, 'AGENT_ASSIGNMENT_NOT_FOUND');
  // Both promises reject with the same error; allSettled keeps that from failing the test.
  await loads;
  expect(await sent()).toHaveLength(1);
  expect(isMissingAssignment('a')).toBe(true);
});

test('a pinned dialog moves up and keeps its preview', async () => {
  await pollDialogs([aDialog('x'), aDialog('y', { preview: 'Hello' })]);
  // The second record comes without the preview, so 'Hello' can only survive through the merge.
  rememberDialog('o', aDialog('y', { pinned: true }));
  expect(getDialogList('o').dialogs).toMatchObject([{ id: 'y', preview: 'Hello' }, { id: 'x' }]);
});

test('a read mark is sent three times at most', async () => {
  markDialogRead('o', 'x');
  // One attempt and two retries, after 1.5 and 4 seconds. The last minute shows that no fourth
  // request follows.
  for (const delay of [1_500, 4_000, 60_000]) {
    await refuse('POST /orgs/o/agent/dialogs/x/read');
    await jest.advanceTimersByTimeAsync(delay);
  }
  expect(await sent()).toHaveLength(3);
});

test('only three polls in a row without a connection count as offline', () => {
  const gauge = createOutageGauge();
  // The count runs 1, 2, 0, 1, 2, 3, 0: BAD_RESPONSE is no transport error and resets it, as does
  // the final success.
  const codes = ['NETWORK', 'NETWORK', 'BAD_RESPONSE', 'TIMEOUT', 'NETWORK', 'NETWORK', null];
  const offline = codes.map((code) => noteCycle(gauge, [null, code && new ApiError(code, '')]));
  expect(offline).toEqual([false, false, false, false, false, true, false]);
});

test('unusable suggestions and goals are dropped', () => {
  expect(
    cleanSuggestions({ items: [null, { label: 7 }, { prompt: ' Why? ', kind: 'Assignment' }] }),
  ).toEqual([{ label: 'Why?', prompt: 'Why?', kind: 'question' }]);
  // The only question has no `ask`, so it is dropped and takes its goal with it.
  expect(
    cleanPromptLibrary({ goals: [{ id: 'g', title: 'G', questions: [{ id: 'q', short: 'Q' }] }] }),
  ).toEqual({ goals: [] });
});
