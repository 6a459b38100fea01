/*
 * Tests the change chat engine against a mocked widgets API and fake timers. setUp builds an
 * engine for one fixed dashboard, and the tests drive it through its actions, draft and poll, then
 * read its state, the draft and the callbacks. Many cases concern requests whose outcome is
 * unknown at first and becomes clear from a later read of the conversation. Session state outlives
 * an engine, which some tests use to imitate a second screen and which the cleanup has to reset.
 */
import type {
  ChangeAnchor,
  ChangeChatMessage,
  ChangeChatReply,
  DashboardChangeJob,
} from '@/api/dashboards/dashboardChanges';
import { widgets } from '@/api/dashboards/widgets';
import { ApiError } from '@/api/errors';
import { setLocale } from '@/i18n/locale';
import { resetSessionState } from '@/lib/state/sessionReset';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { changeJob, changeMessage } from '../changeJob.testing';
import { createChangeChatEngine } from './changeChatEngine';
import { announceLater } from './jobAnnouncer';

// The automatic mock turns notifyFailed into a function whose calls can be counted.
jest.mock('@/ui/feedback/saveFeedback');
// Mocked so that sending CSV doesn't try to read the file it names.
jest.mock('@/composer/attachments/encodeAttachments');

// The expected errors are matched against English texts.
beforeAll(() => setLocale('en'));

const CSV = { kind: 'file', uri: 'file:///a.csv', name: 'a.csv' } as const;
const ANCHOR = {
  number: 1,
  widget_id: 'w',
  widget_title: 'Revenue',
  surface: 'feed',
  comment: 'Make it light',
  fx: 0.5,
  py: 40,
  target_kind: 'widget',
  target_label: '',
} as const;
/**
 * A finished job that names its result; the announcement tests use it as the end of a run.
 */
const DONE = changeJob('done', { result_revision_id: 'r' });
const chatWith = (active_job: DashboardChangeJob | null, ...messages: ChangeChatMessage[]) => ({
  messages,
  busy: false,
  active_job,
});

const RUNNING = chatWith(
  changeJob('running'),
  changeMessage('request', { content: 'Make it dark' }),
);

/**
 * Every engine gets the same organisation and dashboard, so a second call within a test acts as
 * the next screen for the same conversation. It also replaces the default replies of the spies,
 * since spying again on a spied method returns the same spy.
 */
function setUp(first: ChangeChatReply = chatWith(null)) {
  const load = jest.spyOn(widgets, 'dashboardChangeChat').mockResolvedValue(first);
  const start = jest
    .spyOn(widgets, 'dashboardChangeStart')
    .mockResolvedValue(changeJob('planning'));
  const onCreated = jest.fn();
  // By default there are no pins to send. A test may replace `take` later, because the engine is
  // handed this same object.
  const comments = { take: () => [] as ChangeAnchor[], commit: jest.fn(), giveBack: jest.fn() };
  const isMounted = jest.fn(() => true);
  const engine = createChangeChatEngine({ orgId: 'o', dashboardId: 'd' }, () => ({
    period: null,
    previewSurface: 'mobile',
    onCreated,
    comments,
    isMounted,
  }));
  return { ...engine, load, start, onCreated, comments, isMounted };
}

beforeEach(() => jest.useFakeTimers());
// Without the session reset, a draft or an unresolved request would leak into the next test, which
// uses the same ids.
afterEach(async () => {
  resetSessionState();
  await removeSessionValues();
  jest.clearAllTimers();
  jest.restoreAllMocks();
});

test('one start at a time; it stays accepted when its refresh fails and an older reply arrives', async () => {
  const { actions, state, poll, load, start } = setUp();
  // A placeholder until the promise below hands over its resolver, which happens as soon as the
  // promise is created.
  let arrive: (reply: ChangeChatReply) => void = () => {};
  // The reads in order: the first hangs until `arrive` is called, the second succeeds, and later
  // ones fail.
  load
    .mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
    .mockResolvedValueOnce(chatWith(null))
    .mockRejectedValue(new Error('offline'));
  poll();
  // Both starts are called before either is awaited, so the second meets the first still under way
  // and is refused.
  expect(await Promise.all([actions.start('one'), actions.start('two')])).toEqual([true, false]);
  // The reply to the oldest read comes last and knows of no job. It must not wipe out the job
  // accepted since.
  arrive(chatWith(null));
  await jest.advanceTimersByTimeAsync(0);
  expect(start).toHaveBeenCalledTimes(1);
  expect(state.get()).toMatchObject({ job: { status: 'planning' }, localError: '' });
});

test('nothing is sent while the conversation can’t be read: an old, equal request may be in it', async () => {
  const { actions, state, poll, load, start } = setUp();
  // Every read fails, so the start has to be refused before it reaches the service.
  load.mockRejectedValue(new ApiError('NETWORK', ''));
  poll();
  expect(await actions.start('one')).toBe(false);
  expect(start).not.toHaveBeenCalled();
  expect(state.get().localError).toMatch(/reach the server/);
});

// Each row gives a text, the service's reply and the error expected. The last text has 2001 emoji,
// which are 4002 UTF-16 units; the expected 2001 shows that characters are counted, not units. The
// dots in its pattern accept whichever thousands separator is used.
test.each([
  [
    'a job that was running already',
    'x',
    async () => changeJob('running', { reused: true }),
    /already started/,
  ],
  [
    'another period',
    'x',
    () => Promise.reject(new ApiError('DASHBOARD_CHANGE_PERIOD_CONFLICT', '')),
    /Another period/,
  ],
  ['a text too long', '😀'.repeat(2001), async () => DONE, /2.001 of 2.000/],
])('%s keeps the pins and says why', async (_, text, reply, error) => {
  const { actions, state, start, comments } = setUp();
  start.mockImplementation(reply);
  expect(await actions.start(text)).toBe(false);
  expect(state.get().localError).toMatch(error);
  // Uncommitted pins are still there for another try.
  expect(comments.commit).not.toHaveBeenCalled();
});

// The conversation starts with a finished job, which the engine never saw running and so doesn't
// announce. Each retry then returns a running job, and the next read shows it done, which makes
// one announcement per round.
test('only a job seen under way is announced, once for each run', async () => {
  const { actions, poll, load, onCreated } = setUp(chatWith(DONE));
  jest.spyOn(widgets, 'dashboardChangeRetry').mockResolvedValue(changeJob('running'));
  poll();
  await jest.advanceTimersByTimeAsync(5000);
  expect(onCreated).not.toHaveBeenCalled();
  for (const runs of [1, 2]) {
    await actions.retry();
    await jest.advanceTimersByTimeAsync(5000);
    expect(onCreated).toHaveBeenCalledTimes(runs);
  }
  // Makes sure that reads kept happening, so the silence at the start wasn't due to a poll that
  // had stopped.
  expect(load.mock.calls.length).toBeGreaterThan(6);
});

test('a job started before the chat is announced, though it has ended by now', async () => {
  // Registered before the engine exists, which makes the finished job count as one that was waited
  // for.
  announceLater(DONE.id);
  const { poll, onCreated } = setUp(chatWith(DONE));
  poll();
  await jest.advanceTimersByTimeAsync(5000);
  expect(onCreated).toHaveBeenCalledTimes(1);
});

test('a waiting question is polled slowly, and a failed first load clears by itself', async () => {
  const { state, poll, load } = setUp(chatWith(changeJob('awaiting_answer')));
  // Only the first read fails; after it the default reply with the waiting question applies.
  load.mockRejectedValueOnce(new Error('offline'));
  poll();
  await jest.advanceTimersByTimeAsync(0);
  expect(state.get()).toMatchObject({
    loaded: true,
    localError: expect.stringContaining('unexpected'),
  });
  // Over these 15 seconds just two more reads happen, three in total, while the first of them
  // already clears the error.
  await jest.advanceTimersByTimeAsync(15_000);
  expect(state.get().localError).toBe('');
  expect(load).toHaveBeenCalledTimes(3);
});

// The rows give the request's text, what the user typed meanwhile and the draft expected after the
// stop. In the third, the request holds a generic text in a language other than the test's locale,
// and it must not land in the draft.
test.each([
  ['the request', 'Make it dark', '', 'Make it dark'],
  ['nothing over a new draft', 'Make it dark', 'typed', 'typed'],
  ['no stand-in, in whichever language', 'Виджеттерге пікірлер', '', ''],
])('a stop restores %s', async (_, content, typed, restored) => {
  const { actions, draft, poll, comments } = setUp(
    chatWith(changeJob('running'), changeMessage('request', { content, anchors: [ANCHOR] })),
  );
  jest.spyOn(widgets, 'dashboardChangeCancel').mockResolvedValue(changeJob('cancelled'));
  poll();
  await jest.advanceTimersByTimeAsync(0);
  // Typed after the running job has loaded, so the stop finds a newer draft in place.
  draft.setText(typed);
  await actions.stop();
  expect(draft.get().text).toBe(restored);
  // The pins come back in all three cases, whatever happens to the text.
  expect(comments.giveBack).toHaveBeenCalledWith([ANCHOR]);
});

// In the same run the session still has the files and the focused widget. After a restart only the
// conversation is left, which brings back the pins but neither of those.
test.each([
  ['right after it was sent', true, [CSV], 'w'],
  ['after a restart, with all that the service keeps', false, [], null],
])('a stop gives the whole request back: %s', async (_, isSameRun, attachments, focusId) => {
  // The request is sent with an empty text, yet the conversation shows this sentence for it. The
  // draft has to come back empty, not with the sentence.
  const content = 'Comments on the widgets';
  const running = chatWith(
    changeJob('running'),
    changeMessage('request', { content, anchors: [ANCHOR] }),
  );
  jest.spyOn(widgets, 'dashboardChangeCancel').mockResolvedValue(changeJob('cancelled'));
  let chat = setUp(running);
  chat.comments.take = () => [ANCHOR];
  chat.actions.setFocusId('w');
  await chat.actions.start('', [CSV]);
  // The reset drops what the session remembered, and the new engine learns of the request from its
  // first read.
  if (!isSameRun) {
    resetSessionState();
    chat = setUp(running);
    chat.poll();
    await jest.advanceTimersByTimeAsync(0);
  }
  await chat.actions.stop();
  expect(chat.draft.get()).toEqual({ text: '', attachments, quote: null });
  expect(chat.comments.giveBack).toHaveBeenCalledWith([ANCHOR]);
  expect(chat.state.get().focusId).toBe(focusId);
});

// A refusal alone doesn't tell what became of the job, so its status decides: a cancelled job
// gives its text back, a finished one doesn't.
test.each([
  ['the first one has cancelled it', 'cancelled', 'Make it dark'],
  ['it has ended', 'done', ''],
])('a cancel that is refused because %s', async (_, status, restored) => {
  const { actions, draft, poll, load } = setUp(RUNNING);
  jest
    .spyOn(widgets, 'dashboardChangeCancel')
    .mockRejectedValue(new ApiError('BULK_JOB_NOT_CANCELLABLE', ''));
  jest.spyOn(widgets, 'dashboardChangeJob').mockResolvedValue(changeJob(status));
  poll();
  await jest.advanceTimersByTimeAsync(0);
  // The conversation no longer shows the job, so the result can't come from a later read of it.
  load.mockResolvedValue(chatWith(null));
  await actions.stop();
  expect(draft.get().text).toBe(restored);
});

describe('after a lost reply, once the conversation shows what became of it,', () => {
  // A function, so that each call makes a new rejection and none lies around unhandled before it
  // is used.
  const lost = () => Promise.reject(new ApiError('NETWORK', ''));
  const request = changeMessage('request', { content: 'Make it dark' });

  test('a request leaves the composer, and its result is announced', async () => {
    // An earlier request with the same text but another id and job. It must not be taken for the
    // one just sent.
    const old = { ...request, id: 'old', job_id: 'other' };
    const { actions, state, draft, poll, load, start, comments, onCreated } = setUp(
      chatWith(null, old),
    );
    start.mockImplementation(lost);
    poll();
    await jest.advanceTimersByTimeAsync(0);
    draft.setText('Make it dark');
    // Sent through the draft, which is what keeps or clears the text depending on the result of
    // the start.
    await draft.send(({ text }) => actions.start(text));
    await jest.advanceTimersByTimeAsync(5000);
    // The old, equal request has been read several times by now, and the text still stays in the
    // composer.
    expect(state.get().localError).toMatch(/reach the server/);
    expect(draft.get().text).toBe('Make it dark');

    // Now the new request appears beside the old one, which proves that it arrived although its
    // reply was lost.
    load.mockResolvedValue(chatWith(DONE, old, request));
    await jest.advanceTimersByTimeAsync(5000);
    expect(state.get().localError).toBe('');
    expect(draft.get().text).toBe('');
    // One commit of the pins and one announcement, even though several reads showed the same
    // request.
    expect([comments.commit, onCreated].map((call) => call.mock.calls.length)).toEqual([1, 1]);
  });

  test('a request leaves the composer though it was sent before the conversation had loaded', async () => {
    const { actions, state, draft, poll, load, start } = setUp();
    // The first read is lost as well, so the engine has no earlier messages to compare with when
    // the request is sent.
    load.mockImplementationOnce(lost);
    start.mockImplementation(lost);
    poll();
    await jest.advanceTimersByTimeAsync(0);
    draft.setText('Make it dark');
    await draft.send(({ text }) => actions.start(text));
    // Messages that nobody has seen may hold an earlier try, which a retry has to find.
    expect(start.mock.lastCall?.[3]).toBeUndefined();
    load.mockResolvedValue(chatWith(DONE, request));
    await jest.advanceTimersByTimeAsync(5000);
    expect([state.get().localError, draft.get().text]).toEqual(['', '']);
  });

  test('a request leaves the composer also of the screen that comes after', async () => {
    const left = setUp();
    left.start.mockImplementation(lost);
    // poll returns a function that stops it. Calling that at once leaves the first screen with a
    // single read, so the second screen has to settle the request.
    left.poll()();
    await jest.advanceTimersByTimeAsync(0);
    left.draft.setText('Make it dark');
    await left.draft.send(({ text }) => left.actions.start(text));
    const { draft, poll } = setUp(chatWith(DONE, request));
    poll();
    await jest.advanceTimersByTimeAsync(0);
    expect(draft.get().text).toBe('');
    // The pins belong to the screen that sent them, so its own callback is the one that commits
    // them.
    expect(left.comments.commit).toHaveBeenCalledTimes(1);
  });

  test('a stopped request returns to the composer, though its job can’t be asked for at first', async () => {
    const { actions, state, draft, poll, load } = setUp(RUNNING);
    jest.spyOn(widgets, 'dashboardChangeCancel').mockImplementation(lost);
    // Both the cancel and the first question about the job are lost, so whether the stop worked
    // stays open for now.
    jest
      .spyOn(widgets, 'dashboardChangeJob')
      .mockImplementationOnce(lost)
      .mockResolvedValue(changeJob('cancelled'));
    poll();
    await jest.advanceTimersByTimeAsync(0);
    await actions.stop();
    await jest.advanceTimersByTimeAsync(5000);
    expect(state.get().localError).toMatch(/reach the server/);
    // The job is gone from the conversation, which leads to a second question, and this one is
    // answered with `cancelled`.
    load.mockResolvedValue(chatWith(null, request));
    await jest.advanceTimersByTimeAsync(5000);
    expect(state.get().localError).toBe('');
    expect(draft.get().text).toBe('Make it dark');
  });

  test('a retry drops its notice', async () => {
    const { actions, state, poll, load } = setUp(chatWith(changeJob('failed'), request));
    jest.spyOn(widgets, 'dashboardChangeRetry').mockImplementation(lost);
    poll();
    await jest.advanceTimersByTimeAsync(0);
    await actions.retry();
    await jest.advanceTimersByTimeAsync(5000);
    expect(state.get().localError).toMatch(/reach the server/);
    // A running job shows that the retry arrived, so the error about the connection no longer
    // holds.
    load.mockResolvedValue(RUNNING);
    await jest.advanceTimersByTimeAsync(5000);
    expect(state.get().localError).toBe('');
  });
});

test('a stop that ends after a sign-out leaves the next user neither text nor pins', async () => {
  const { actions, draft, poll, comments } = setUp(
    chatWith(changeJob('running'), changeMessage('request', { anchors: [ANCHOR] })),
  );
  jest.spyOn(widgets, 'dashboardChangeCancel').mockResolvedValue(changeJob('cancelled'));
  poll();
  await jest.advanceTimersByTimeAsync(0);
  // Not awaited yet: the session has to be reset while the cancel is still under way.
  const stopping = actions.stop();
  resetSessionState();
  await stopping;
  expect(draft.get().text).toBe('');
  expect(comments.giveBack).not.toHaveBeenCalled();
});

test('a failed request raises a toast only once its conversation has gone', async () => {
  const { actions, start, isMounted } = setUp();
  start.mockRejectedValue(new Error('offline'));
  // Counting starts here, whatever earlier tests did with the shared mock.
  jest.mocked(notifyFailed).mockClear();
  await actions.start('one');
  expect(notifyFailed).not.toHaveBeenCalled();
  const sent = actions.start('two');
  // The screen goes away after the request was sent but before its failure is handled. On screen,
  // the first failure needed no toast.
  isMounted.mockReturnValue(false);
  await sent;
  expect(notifyFailed).toHaveBeenCalledTimes(1);
});
