/*
 * Tests the deck edit session together with a real message draft, against a service whose replies
 * are held until a test answers or refuses them. Holding them lets each test fix the order in
 * which sends, polls, cancels and closing overlap. Most cases ask the same question: after a lost
 * or late reply, does the draft still hold exactly what the service doesn't have?
 */
import type { PendingEditRequest } from '@/api/assistant/reportEditor';
import { createMessageDraft } from '@/composer/message/messageDraft';
import { resetSessionState } from '@/lib/state/sessionReset';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { createDeckEditSession } from './deckEditSession';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/ui/feedback/saveFeedback');

const EDITOR = '/orgs/o/notifications/n/artifacts/a%2Fb/editor';
const [POLL, SEND] = [`GET ${EDITOR}`, `POST ${EDITOR}/messages`];
const FILES = [{ name: 'a.csv', mime: 'text/csv', data_b64: 'YQ==' }];
/**
 * The trailing space tells two texts apart: a request carries the trimmed `Shorter`, while a draft
 * that was never emptied still has `Shorter `.
 */
function writtenDraft() {
  const draft = createMessageDraft();
  draft.setText('Shorter ');
  draft.add([CSV]);
  return draft;
}

const state = (revision: number, more = {}) => ({ revision, slides: [], ...more });

const CSV = { kind: 'file', uri: 'file:///a.csv', name: 'a.csv' } as const;
const EMPTY = { text: '', attachments: [], quote: null };

beforeEach(resetSessionState);

/**
 * Opens a new session on the draft and answers its first poll with revision 1. Without that poll
 * the session has no state, and every change would resolve to false without a request.
 */
async function openEditor(draft = writtenDraft()) {
  forgetRequests();
  const session = createDeckEditSession(
    { orgId: 'o', notificationId: 'n', artifactId: 'a/b' },
    draft,
  );
  async function poll(reply: object) {
    void session.refresh();
    await answer(POLL, reply);
  }
  // Returns `result` inside an object on purpose: an async function that returned the promise
  // itself would wait for it, and the send can't settle before the test answers.
  async function send(slideId = 's1') {
    const result = draft.send((message) => session.send(slideId, message, FILES));
    return { result, body: (await sent()).at(-1)?.[1] as PendingEditRequest };
  }
  await poll(state(1));
  return { session, draft, poll, send };
}

// The deck moves to revision 2 between the two sends. A true repeat keeps its `request_id` and its
// old base revision 1; another slide, or a code that marks the request as outdated, gives a new id
// built on revision 2.
test.each([
  ['a lost connection', 'NETWORK', 's1', true],
  ['a lost connection, about another slide', 'NETWORK', 's2', false],
  ['a conflict', 'REPORT_EDIT_CONFLICT', 's1', false],
  ['a busy deck', 'REPORT_EDIT_BUSY', 's1', false],
])('sending again after %s', async (_, code, slideId, repeats) => {
  const { poll, send } = await openEditor();
  const first = await send();
  await refuse(SEND, code);
  await poll(state(2));
  const { body } = await send(slideId);
  expect(body.request_id === first.body.request_id).toBe(repeats);
  expect(body).toMatchObject({ text: 'Shorter', base_revision: repeats ? 1 : 2 });
});

// The message in the poll matches by `request_id`, so only what was sent leaves the draft. Text
// typed since then stays, but the file goes.
test.each([
  ['Shorter ', EMPTY],
  ['Something new', { ...EMPTY, text: 'Something new' }],
])(
  'a poll acknowledges a send whose reply was lost; of "%s" and its file only %j is left',
  async (typed, left) => {
    const { session, draft, poll, send } = await openEditor();
    const { body } = await send();
    await refuse(SEND);
    draft.setText(typed);
    await poll(state(1, { messages: [{ id: 'm', request_id: body.request_id }] }));
    expect(draft.get()).toEqual(left);
    expect(session.store.get().failed).toBeNull();
  },
);

// The busy code rules out another repeat, yet the request must remain recognisable by its id, or
// the poll couldn't empty the draft.
test('a request that is refused when repeated, as the service has it already, is not offered again', async () => {
  const { draft, poll, send } = await openEditor();
  const { body } = await send();
  await refuse(SEND);
  await send();
  await refuse(SEND, 'REPORT_EDIT_BUSY');
  await poll(state(1, { busy: true, messages: [{ id: 'm', request_id: body.request_id }] }));
  expect(draft.get()).toEqual(EMPTY);
});

// The second opening has a new session and a new draft with the same text, so only the stored
// record of the request can link the two.
test('a request that was sent just before a restart is not offered again', async () => {
  const { body } = await (await openEditor()).send();
  // What is stored outlives it.
  resetSessionState();
  const { draft, poll } = await openEditor();
  await poll(state(2, { messages: [{ id: 'm', request_id: body.request_id }] }));
  expect(draft.get()).toEqual(EMPTY);
});

// Closing drops polls but not the send in flight. The next opening shares the draft, which must
// end up empty whether the old session's reply or the new session's poll settles it.
test.each([
  ['its reply arrives', () => answer(SEND, state(2))],
  ['its reply is lost and a poll of the next opening shows it', () => refuse(SEND)],
])('a request that was sent just before closing is not offered again once %s', async (_, end) => {
  const { session, draft, send } = await openEditor();
  const close = session.open();
  const { body } = await send();
  close();
  await end();
  const { poll } = await openEditor(draft);
  await poll(state(2, { messages: [{ id: 'm', request_id: body.request_id }] }));
  expect(draft.get()).toEqual(EMPTY);
});

// The draft is already empty when the stop comes, so text and file are restored from the sent
// message. That is why the text returns trimmed.
test('a stop gives back the text with its files, though the service has acknowledged them', async () => {
  const { session, draft, send } = await openEditor();
  const { body, result } = await send();
  await answer(SEND, state(1, { busy: true }));
  expect([await result, draft.get()]).toEqual([true, EMPTY]);
  void session.stop(body);
  await answer(`${SEND}/${body.request_id}/cancel`, state(1));
  expect(draft.get()).toEqual({ text: 'Shorter', attachments: [CSV], quote: null });
});

// The cancel makes the session forget the request, so the later poll that lists its id has nothing
// to take out of the draft.
test('a stopped request whose own reply was lost stays given back', async () => {
  const { session, draft, poll, send } = await openEditor();
  const { body } = await send();
  void session.stop(body);
  await answer(`${SEND}/${body.request_id}/cancel`, state(1));
  await refuse(SEND);
  await poll(state(1, { messages: [{ id: 'm', request_id: body.request_id }] }));
  expect(draft.get().text).toBe('Shorter ');
});

// The poll starts first and ends last. Were it not dropped by the send, its reply would put
// revision 1 back over 2, or its failure would be shown.
test.each([
  ['reply', () => answer(POLL, state(1))],
  ['failure', () => refuse(POLL)],
])('the %s of a poll that a send overtook is dropped', async (_, endPoll) => {
  const { session, send } = await openEditor();
  void session.refresh();
  await send();
  await answer(SEND, state(2));
  await endPoll();
  expect(session.store.get()).toMatchObject({ failed: null, state: { revision: 2 } });
});

// The first cancel may overtake the request, so the session cancels again once the send is
// accepted. Whichever of the two works, the send resolves to false and the refused one shows no
// failure.
test.each([0, 1])(
  'a stop during a send cancels twice and gives the text back when cancel %i works',
  async (working) => {
    const { session, draft, send } = await openEditor();
    const { body, result } = await send();
    const cancel = `${SEND}/${body.request_id}/cancel`;
    const endCancel = (attempt: number) =>
      attempt === working
        ? answer(cancel, state(1))
        : refuse(cancel, 'REPORT_EDIT_NOT_CANCELLABLE');
    void session.stop(body);
    await endCancel(0);
    await answer(SEND, state(1, { busy: true }));
    await endCancel(1);
    expect([await result, draft.get(), session.store.get().failed]).toEqual([
      false,
      { text: 'Shorter ', attachments: [CSV], quote: null },
      null,
    ]);
  },
);

test('a refused order is taken back, and a busy deck takes no change at all', async () => {
  const { session, poll } = await openEditor();
  void session.reorder(['b', 'a']);
  expect(session.store.get().pendingOrder?.ids).toEqual(['b', 'a']);
  await refuse(`POST ${EDITOR}/reorder`);
  expect(session.store.get()).toMatchObject({ pendingOrder: null, failed: 'change' });

  await poll(state(1, { busy: true }));
  // Reads off the requests made so far, so that the last expectation sees only those of the three
  // calls below.
  await sent();
  expect(
    await Promise.all([session.send(null, EMPTY), session.reorder(['a']), session.restore(1)]),
  ).toEqual([false, false, false]);
  expect(await sent()).toEqual([]);
});

// A failed change is forgotten at the fourth good poll: counts 1 to 3 keep it, and 4 clears it. A
// retry turns it into a poll failure, which the next good poll clears at once.
test('a failed send outlasts a few good polls, or until the user dismisses it', async () => {
  const { session, poll, send } = await openEditor();
  await send();
  await refuse(SEND);
  await poll(state(1));
  expect(session.store.get().failed).toBe('change');

  void session.retry();
  await answer(POLL, state(1));
  expect(session.store.get().failed).toBeNull();

  await send();
  await refuse(SEND);
  for (let polls = 0; polls < 4; polls += 1) await poll(state(1));
  expect(session.store.get().failed).toBeNull();
});

// The failure survives a poll that is still busy and goes with the first one that isn't.
test('a failed stop is shown for as long as its request goes on', async () => {
  const { session, poll } = await openEditor();
  void session.stop({ request_id: 'r', text: 'Shorter' });
  await refuse(`${SEND}/r/cancel`);
  await poll(state(1, { busy: true }));
  expect(session.store.get().failed).toBe('stop');
  await poll(state(2));
  expect(session.store.get().failed).toBeNull();
});

test('a failed request raises a toast only once the editor has closed, and keeps its draft', async () => {
  const { session, draft, send } = await openEditor();
  const close = session.open();
  // Earlier tests also fail requests after closing, and their calls would otherwise be counted
  // here.
  jest.mocked(notifySaveFailed).mockClear();
  await send();
  await refuse(SEND);
  expect(notifySaveFailed).not.toHaveBeenCalled();
  await send();
  close();
  await refuse(SEND);
  expect(notifySaveFailed).toHaveBeenCalledTimes(1);
  expect(draft.get().text).toBe('Shorter ');
});
