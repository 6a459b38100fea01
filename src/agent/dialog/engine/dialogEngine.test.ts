/*
 * Runs the real dialog engine against a mocked agent API and fake timers, and checks what the user
 * would see: rows, drafts, the composer's state and the calls that reach the service. Each test
 * arranges the API's replies, opens a dialog, then advances the clock so that starts, polls and
 * repeated stops take their turns. Session memory and stored values are shared between engines,
 * which lets a test close one screen and open another, or simulate a restart. Both are emptied
 * after each test.
 */
import { AccessibilityInfo } from 'react-native';
import { agent } from '@/api/agent/agent';
import { readDialog } from '@/api/agent/dialog';
import { readJob, readMessage, type AgentMessage } from '@/api/agent/message';
import { ApiError } from '@/api/errors';
import { EMPTY_MESSAGE } from '@/composer/message/outgoingMessage';
import { resetSessionState } from '@/lib/state/sessionReset';
import { otherTabs } from '@/platform/storage/otherTabs';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import { agentDraft, restoreDrafts } from '../../stores/agentDrafts';
import { loadPendingAgentJob, savePendingAgentJob } from '../../stores/pendingAgentJob';
import { createDialogEngine, type DialogEngine } from './dialogEngine';

jest.mock('@/api/agent/agent');
// The rest of the module stays real; only the switch that enables the API is forced on.
jest.mock('@/platform/network/service', () => ({
  ...jest.requireActual('@/platform/network/service'),
  apiEnabled: true,
}));

const api = jest.mocked(agent);
const tenant = { orgId: 'o', userId: 'u' };
const OFFLINE = new ApiError('NETWORK', 'offline');

/**
 * The text defaults to the id, so expected rows can be written as plain ids.
 */
const question = (id: string, text = id) => readMessage({ id, role: 'user', text });
const answer = (id: string, more = {}) => readMessage({ id, role: 'assistant', text: id, ...more });
/**
 * A running job for question `q` in dialog `d`. Overrides are spread last and therefore win.
 */
const job = (more = {}) =>
  readJob({ id: 'j', dialog_id: 'd', question_message_id: 'q', status: 'running', ...more });
/**
 * Sets the page that every later load returns, until it is called again or a one-time reply takes
 * precedence.
 */
const serve = (...messages: AgentMessage[]) =>
  api.dialog.mockResolvedValue({ dialog: readDialog({ id: 'd' }), messages, has_more: false });
/**
 * Distinct ids among all starts: a repeated start leaves the size alone, while a new job raises
 * it.
 */
const startedIds = () => new Set(api.startJob.mock.calls.map(([, body]) => body.progress_id));
/**
 * With 0 it still runs timers that are due now and lets pending promises settle.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

async function open(resume = false) {
  const scroll = { reset() {}, toEnd() {}, followEnd() {}, toQuestion() {}, unread() {} };
  const engine = createDialogEngine(
    { tenant, scroll, isActive: () => true, isPaged: () => true },
    { dialogId: 'd', resume },
  );
  // Not awaited, because a load that waits on a fake timer would never finish unless the clock is
  // advanced.
  void engine.load();
  await pass();
  // One string per row. A failure contributes its message, so it shows up in the expected lists
  // too.
  const rows = () =>
    engine.store
      .get()
      .items.map((item) => (item.kind === 'answer' ? item.message.text : item.text));
  return { engine, rows, state: engine.store.get };
}

beforeEach(() => {
  jest.useFakeTimers();
  // Resetting, unlike clearing, also drops replies and one-time replies left over from the
  // previous test. The defaults must therefore be set after it.
  for (const call of Object.values(api)) if (jest.isMockFunction(call)) call.mockReset();
  api.activeJobs.mockResolvedValue([]);
  api.startJob.mockResolvedValue(job());
  api.job.mockResolvedValue(job());
  serve();
});

afterEach(async () => {
  // A start goes on repeating after its screen has closed. Resetting the session ends it, as a
  // sign-out does, before it can reach into the next test.
  resetSessionState();
  await removeSessionValues();
  jest.useRealTimers();
});

test('the first answer is announced and frees the composer, idle polls change nothing, and a correction keeps the widget', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const { engine, rows, state } = await open();
  // Builds new objects for every poll, so the identity checks below can pass only if the engine
  // keeps its own objects when nothing has changed.
  const reply = (text: string, status: string) =>
    api.job.mockImplementation(async () =>
      job({
        status,
        answer: answer('a', { text, widgets: [{ id: 'w', html: '<p>', data: [1] }] }),
      }),
    );
  const widgets = () =>
    state().items.flatMap((item) => (item.kind === 'answer' ? item.message.widgets : []));
  // The second question is turned down because the composer still waits for the first.
  expect([engine.ask('How much?'), engine.ask('Again?')]).toEqual([true, false]);
  reply('120', 'running');
  await pass();
  const [{ items, thinking }, [widget]] = [state(), widgets()];
  await pass(2000);
  expect(thinking).toBe(false);
  // Same array, not just equal content: idle polls must not replace the rows.
  expect(state().items).toBe(items);

  reply('135', 'succeeded');
  await pass(1000);
  expect(rows()).toEqual(['How much?', '135']);
  // The corrected text arrives with an equal widget, and the old widget object has to survive.
  expect(widgets()[0]).toBe(widget);
  expect(announce.mock.calls).toEqual([['120']]);
});

test('a start repeats under one id; a manual retry takes a new one and uploads nothing again', async () => {
  const { engine, rows, state } = await open();
  api.uploadFile.mockResolvedValue({ id: 'f', path: 'uploads/p', mime: '', size_bytes: 1 });
  // The first start fails on the network and is repeated automatically. The repeat is refused as
  // busy, which ends the attempt with a failure row that offers a retry.
  api.startJob
    .mockRejectedValueOnce(OFFLINE)
    .mockRejectedValueOnce(new ApiError('AGENT_DIALOG_BUSY', ''));
  engine.ask('Look', [{ kind: 'image', uri: 'file:///p', mime: 'image/png' }]);
  await pass(1500);
  const failure = state().items[1];
  if (failure?.kind !== 'failure' || !failure.retry) throw new Error('No retry is offered');
  engine.retry(failure.retry);
  await pass();

  const [first, repeated, retried] = api.startJob.mock.calls.map(([, body]) => body);
  // The whole body is compared, so the repeat carries the same `progress_id` and the service can
  // recognise it.
  expect(repeated).toEqual(first);
  expect(retried?.progress_id).not.toBe(first?.progress_id);
  expect(retried?.attachments).toEqual(['uploads/p']);
  expect(api.uploadFile).toHaveBeenCalledTimes(1);
  // The retry reuses the question's row and removes the failure.
  expect(rows()).toEqual(['Look']);
});

test('a dialog that fails to load after another was opened leaves that one alone', async () => {
  const { engine, rows, state } = await open();
  // The slow failure is consumed by the first `openDialog`; the second gets the page served below.
  api.dialog.mockImplementationOnce(async () => {
    await new Promise((late) => setTimeout(late, 100));
    throw OFFLINE;
  });
  void engine.openDialog('left');
  await pass();
  serve(answer('a'));
  void engine.openDialog('open');
  // This is when the load of `left` rejects, with `open` already on screen. Its error must not
  // reach the new dialog's state.
  await pass(100);
  expect(state().loadError).toBeNull();
  expect(rows()).toEqual(['a']);
});

test.each(['"Retry"', 'leaving and sending again'])(
  'of two files of which one was lost, %s uploads only that one',
  async (way) => {
    serve(answer('a'));
    const { engine, state } = await open();
    const files = ['june', 'july'].map((name) => ({
      kind: 'file' as const,
      uri: `file:///${name}`,
      name: `${name}.csv`,
    }));
    const arrive = async (_org: string, _dialog: string, { name }: { name: string }) => ({
      id: name,
      path: `uploads/${name}`,
      mime: '',
      size_bytes: 1,
    });
    // One-time replies go first: june arrives, july is lost, and every later upload succeeds.
    api.uploadFile
      .mockImplementation(arrive)
      .mockImplementationOnce(arrive)
      .mockRejectedValueOnce(OFFLINE);
    engine.ask('Compare', files);
    await pass();
    const failure = state().items.at(-1);
    if (failure?.kind !== 'failure' || !failure.retry) throw new Error('No retry is offered');
    if (way === '"Retry"') engine.retry(failure.retry);
    else {
      // The new engine has no memory of its own, so skipping june proves that finished uploads are
      // remembered outside the engine.
      engine.dispose();
      const again = await open();
      again.engine.ask('Compare', files);
    }
    await pass();
    expect(api.uploadFile.mock.calls.map(([, , { name }]) => name)).toEqual([
      'june.csv',
      'july.csv',
      'july.csv',
    ]);
    // A single start with both paths: nothing was sent while one file was missing.
    expect(api.startJob.mock.calls.map(([, body]) => body.attachments)).toEqual([
      ['uploads/june.csv', 'uploads/july.csv'],
    ]);
  },
);

test.each<[string, (engine: DialogEngine) => void]>([
  ['a sign-out', resetSessionState],
  ['a stop', (engine) => engine.stop()],
])('after %s no further file of a question is uploaded', async (_, end) => {
  const { engine } = await open();
  // The question is ended while its first upload is in flight, and that upload still succeeds. The
  // engine must check again before the second file and before the start.
  api.uploadFile.mockImplementation(async () => {
    end(engine);
    return { id: 'f', path: 'uploads/f', mime: '', size_bytes: 1 };
  });
  engine.ask('Compare', [
    { kind: 'image', uri: 'file:///1' },
    { kind: 'image', uri: 'file:///2' },
  ]);
  await pass();
  expect(api.uploadFile).toHaveBeenCalledTimes(1);
  expect(api.startJob).not.toHaveBeenCalled();
});

describe('an unsent question', () => {
  beforeEach(() =>
    savePendingAgentJob({ ...tenant, id: 'j', dialogId: 'd', question: 'Sales?', attachments: [] }),
  );

  // Row `1` has the same text but is not the last question, so it cannot be the unsent one, which
  // gets a row of its own at the end. The start uses the stored id `j`.
  test('outlives an offline start, and gets its row although an older question is the same', async () => {
    api.dialog.mockRejectedValue(OFFLINE);
    const { engine, rows } = await open(true);
    serve(question('1', 'Sales?'), question('2'));
    void engine.load();
    await pass();
    expect(rows()).toEqual(['Sales?', '2', 'Sales?']);
    expect(api.startJob.mock.calls.map(([, body]) => body.progress_id)).toEqual(['j']);
  });

  test.each([
    ['was answered, and is asked again', 'q2', ['Sales?', 'a', 'Sales?']],
    ['had arrived after all', 'q', ['Sales?', 'a']],
  ])('that repeats the last one, which %s', async (_, messageId, expected) => {
    // The page already ends with the same question and its answer, so text cannot tell the two
    // cases apart. The id in the started job does: `q2` is a new question and adds a row, `q` is
    // the listed one and adds none.
    serve(question('q', 'Sales?'), answer('a'));
    for (const call of [api.startJob, api.job])
      call.mockResolvedValue(job({ question_message_id: messageId }));
    const { rows } = await open(true);
    expect(rows()).toEqual(expected);
  });

  test.each([
    [
      'its dialog is gone',
      () => api.dialog.mockRejectedValue(new ApiError('AGENT_DIALOG_NOT_FOUND', '')),
    ],
    ['the service already runs it', () => api.activeJobs.mockResolvedValue([job()])],
  ])('is forgotten when %s', async (_, arrange) => {
    // Must come before opening, since resuming looks at the dialog and the active jobs while it
    // loads.
    arrange();
    await open(true);
    expect(api.startJob).not.toHaveBeenCalled();
    expect(await loadPendingAgentJob(tenant)).toBeNull();
  });
});

// The last column is the number of distinct job ids after the retry. A refused poll or start
// leaves the job's fate unknown, so the retry keeps the id; a job that failed for certain needs a
// new one.
test.each([
  ['a poll that was refused', 'job', new ApiError('RATE_LIMITED', '', null, 429), 1],
  ['a start that the service was too busy for', 'startJob', new ApiError('X', '', null, 503), 1],
  ['a job that failed', 'job', job({ status: 'failed' }), 2],
] as const)('retry after %s', async (_, call, outcome, jobs) => {
  const { engine, state } = await open();
  // Echoes the requested id, as a fixed `j` would not match the id that the engine sent.
  api.startJob.mockImplementation(async (_org, body) => job({ id: body.progress_id }));
  if (outcome instanceof Error) api[call].mockRejectedValueOnce(outcome);
  else api[call].mockResolvedValueOnce(outcome);
  engine.ask('Sales?');
  await pass();
  const failure = state().items[1];
  if (failure?.kind !== 'failure' || !failure.retry) throw new Error('No retry is offered');
  engine.retry(failure.retry);
  await pass();
  // The first start and the retry. A 503 is not repeated automatically, in contrast to a network
  // error.
  expect(api.startJob).toHaveBeenCalledTimes(2);
  expect(startedIds().size).toBe(jobs);
});

describe('a question whose screen closes while the service is unreachable', () => {
  beforeEach(async () => {
    const { engine } = await open();
    api.startJob.mockRejectedValue(OFFLINE);
    api.uploadFile.mockResolvedValue({ id: 'f', path: 'uploads/p', mime: '', size_bytes: 1 });
    engine.ask('Look', [{ kind: 'image', uri: 'file:///p' }]);
    // Closed right after asking, before the upload has finished, so both upload and start must go
    // on without the screen.
    engine.dispose();
    await pass(60_000);
  });

  test('is sent once the connection is back', async () => {
    // Clearing forgets the earlier attempts, so the count below covers only those made after the
    // connection returned.
    api.startJob.mockClear().mockResolvedValue(job());
    // Long enough to outlast the pause between repeats, which may have grown during the minute
    // offline.
    await pass(120_000);
    expect(api.startJob).toHaveBeenCalledTimes(1);
    // With the screen gone nobody polls; delivering the question is enough.
    expect(api.job).not.toHaveBeenCalled();
    expect(await loadPendingAgentJob(tenant)).toBeNull();
  });

  test('shows in the reopened dialog, where a stop withdraws it for good', async () => {
    const { engine, rows } = await open();
    // The reopened screen takes over the delivery under the same id, so there is still one job.
    expect([rows(), startedIds().size]).toEqual([['Look'], 1]);
    // The service does not know the job because no start ever arrived. The stop must count as done
    // and also end the repeating.
    api.cancelJob.mockRejectedValue(new ApiError('AGENT_JOB_NOT_FOUND', ''));
    api.startJob.mockClear();
    engine.stop();
    await pass(120_000);
    expect(api.startJob).not.toHaveBeenCalled();
  });
});

// The upload fails after 1000 ms, so closing at 2000 comes after the failure and closing at 0
// before it. A null dialog id stands for the home's draft.
test.each([
  ['before its screen closes goes back to its dialog', [answer('a')], 2000, 'd'],
  ['after its screen has closed goes back to its dialog', [answer('a')], 0, 'd'],
  ['in a dialog that is not listed goes back to the home', [], 2000, null],
])('a question whose upload fails %s', async (_, messages, closedAfter, dialogId) => {
  serve(...messages);
  const { engine } = await open();
  const attachments = [{ kind: 'image', uri: 'file:///p' } as const];
  api.uploadFile.mockImplementation(
    () => new Promise((_resolve, reject) => setTimeout(reject, 1000, OFFLINE)),
  );
  engine.ask('Look', attachments);
  await pass(closedAfter);
  engine.dispose();
  await pass(2000);
  expect(agentDraft(tenant, dialogId).get()).toMatchObject({ text: 'Look', attachments });
});

// The refused question has no message at the service in the first case; in the second the reloaded
// page contains it as `c`. Rows are the same in both, but only the first may return the text as a
// draft.
test.each([
  ['comes back on leaving', [], 'Costs?'],
  ['stands once if it had arrived after all', [question('c', 'Costs?')], ''],
])(
  'a refused question stays above a later one with its answer, and %s',
  async (_, arrived, draft) => {
    serve(question('old'), answer('before'));
    const { engine, rows } = await open();
    api.startJob.mockRejectedValueOnce(new ApiError('AGENT_DIALOG_BUSY', ''));
    engine.ask('Costs?');
    await pass();
    api.job.mockResolvedValue(job({ status: 'succeeded', answer: answer('a') }));
    engine.ask('Sales?');
    await pass();
    const later = [question('q', 'Sales?'), answer('a'), answer('news')];
    serve(question('old'), answer('before'), ...arrived, ...later);
    // A second reload starts from rows that the first one merged, and must neither duplicate nor
    // move the refused question.
    for (const _ of ['once', 'twice']) {
      await engine.reload();
      expect(rows()).toEqual(['old', 'before', 'Costs?', 'Sales?', 'a', 'news']);
    }
    engine.dispose();
    expect(agentDraft(tenant, 'd').get().text).toBe(draft);
  },
);

describe('after a restart', () => {
  const photo = { kind: 'image', uri: 'file:///p' } as const;
  // An upload that never settles keeps the question in the state before its start.
  const hang = () => api.uploadFile.mockReturnValue(new Promise(() => {}));
  const refuse = () => api.startJob.mockRejectedValueOnce(new ApiError('AGENT_DIALOG_BUSY', ''));
  function sendAgain(engine: DialogEngine) {
    const failure = engine.store.get().items.at(-1);
    if (failure?.kind === 'failure' && failure.retry) engine.retry(failure.retry);
  }
  // The question is asked with `base64` data, but the draft is expected without it: image data is
  // not kept in storage.
  const returned = { text: 'Look', attachments: [photo], quote: { text: 'Sales fell' } };

  test.each<[string, () => unknown, (engine: DialogEngine) => unknown, object]>([
    ['a question that was uploading returns', hang, () => {}, returned],
    ['a refused one returns', refuse, () => {}, returned],
    ['a sent one does not', () => {}, () => {}, EMPTY_MESSAGE],
    ['nor a stopped one', hang, (engine) => engine.stop(), EMPTY_MESSAGE],
    ['nor one that was sent again', refuse, sendAgain, EMPTY_MESSAGE],
    ['nor one of a user who signed out', hang, removeSessionValues, EMPTY_MESSAGE],
    [
      'nor one that another browser tab still holds',
      hang,
      () => jest.spyOn(otherTabs, 'isOpen').mockResolvedValueOnce(true),
      EMPTY_MESSAGE,
    ],
  ])('%s', async (_, arrange, then, expected) => {
    serve(answer('a'));
    const { engine } = await open();
    api.uploadFile.mockResolvedValue({ id: 'f', path: 'uploads/p', mime: '', size_bytes: 1 });
    api.cancelJob.mockResolvedValue(job({ status: 'cancelled' }));
    arrange();
    engine.ask('Look', [{ ...photo, base64: 'megabytes' }], 'Sales fell');
    await pass();
    await then(engine);
    await pass();
    await restoreDrafts(tenant);
    // The running session still accounts for the question, so restoring now must not put a copy
    // into the composer.
    expect(agentDraft(tenant, 'd').get()).toBe(EMPTY_MESSAGE);

    // Empties the memory and leaves the storage.
    resetSessionState();
    // Memory is empty now, as after a restart, and the engine was not disposed. Whatever returns
    // can come only from storage.
    await restoreDrafts(tenant);
    expect(agentDraft(tenant, 'd').get()).toEqual(expected);
  });
});

test('"Continue" after a stop that came too late shows the answer instead of asking again', async () => {
  const { engine, rows, state } = await open();
  engine.ask('Sales?');
  await pass();
  // The stop fails on the network and stays unconfirmed, so continuing has to settle it before it
  // may start a new job.
  api.cancelJob.mockRejectedValue(OFFLINE);
  engine.stop();
  await pass();
  api.cancelJob.mockRejectedValue(new ApiError('AGENT_JOB_NOT_CANCELLABLE', ''));
  api.job.mockResolvedValue(job({ status: 'succeeded', answer: answer('a') }));
  // The key must be that of the stopped row: `deliver` accepts an earlier answer only for the
  // question being continued.
  engine.retry({ question: 'Sales?', attachments: [], questionKey: state().items[0]?.key ?? '' });
  await pass(5000);
  // Only the original start. The repeated stop was refused as too late, and the answer was read
  // from the old job.
  expect(api.startJob).toHaveBeenCalledTimes(1);
  expect([rows(), state().thinking]).toEqual([['Sales?', 'a'], false]);
});

test('a stop is repeated until it arrives, and shows an answer that came first', async () => {
  const { engine, rows, state } = await open();
  engine.ask('Sales?');
  await pass();
  api.cancelJob
    .mockRejectedValueOnce(OFFLINE)
    .mockRejectedValueOnce(new ApiError('AGENT_JOB_NOT_CANCELLABLE', ''));
  engine.stop();
  await pass();
  // The composer is freed and the row marked at once, although the service has not heard of the
  // stop yet.
  expect(state()).toMatchObject({ thinking: false, items: [{ stopped: true }] });
  api.job.mockResolvedValue(job({ status: 'succeeded', answer: answer('a') }));
  await pass(3000);
  expect(rows()).toEqual(['Sales?', 'a']);
  // The answer withdraws the mark, since the stop had no effect.
  expect(state().items[0]).toMatchObject({ stopped: false });
});

test('a job whose start was overtaken by the stop is cancelled after all', async () => {
  const { engine } = await open();
  // The start takes 500 ms, so the first cancel finds no job. Once the start returns one, it has
  // to be cancelled again, and it must not be polled.
  api.startJob.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 500, job())));
  api.cancelJob
    .mockRejectedValueOnce(new ApiError('AGENT_JOB_NOT_FOUND', ''))
    .mockResolvedValue(job({ status: 'cancelled' }));
  engine.ask('Sales?');
  await pass();
  engine.stop();
  await pass(500);
  expect(api.cancelJob).toHaveBeenCalledTimes(2);
  expect(api.job).not.toHaveBeenCalled();
});

// A network error keeps the start repeating until the stop; `AGENT_FORBIDDEN` ends it at once and
// leaves a failure row. Neither question is on the reloaded page, so both must be kept after
// `new`.
test.each([
  [
    'a question that was stopped unsent stays after the page',
    'NETWORK',
    ['old', 'new', 'Sales?'],
    1,
  ],
  [
    'so does one that was refused, with the reason',
    'AGENT_FORBIDDEN',
    ['old', 'new', 'Sales?', expect.any(String)],
    1,
  ],
])('reload: %s', async (_, code, expected, readMarks) => {
  serve(answer('old'));
  const { engine, rows } = await open();
  api.startJob.mockRejectedValue(new ApiError(code, ''));
  api.cancelJob.mockRejectedValue(new ApiError('AGENT_JOB_NOT_FOUND', ''));
  engine.ask('Sales?');
  await pass();
  engine.stop();
  await pass(1500);
  serve(answer('old'), answer('new'));
  // Drops the marks made while opening, so that only the reload's is counted.
  api.markRead.mockClear();
  await engine.reload();
  expect(rows()).toEqual(expected);
  expect(api.markRead).toHaveBeenCalledTimes(readMarks);
});

describe('a dialog in which no job runs any more', () => {
  const checking = answer('a', { verification: { status: 'checking' } });

  test.each([
    ['offers to continue its last question', [], true],
    ['shows the answer that came while it was opening', [answer('b')], false],
  ])('%s', async (_, late, stopped) => {
    const messages = [question('1'), checking, question('2')];
    serve(...messages, ...late);
    // The first read returns the page without the late answer, later reads return it. `b` can
    // appear only if the engine reads again after finding no active job.
    api.dialog.mockResolvedValueOnce({
      dialog: readDialog({ id: 'd' }),
      messages,
      has_more: false,
    });
    const { state } = await open();
    const [first, answered, last] = state().items;
    expect(first).not.toHaveProperty('stopped');
    expect(last).toHaveProperty('key', '2');
    expect(last && 'stopped' in last).toBe(stopped);
    // No job is left to finish the check, so a stored `checking` would otherwise show as in
    // progress for ever.
    expect(answered).toHaveProperty('message.verification.status', 'interrupted');
  });

  test('shows no check of an answer whose job failed, also after a reload', async () => {
    const { engine, state } = await open();
    engine.ask('Sales?');
    api.job.mockResolvedValue(job({ answer: checking }));
    await pass();
    const check = () => state().items.map((item) => item.kind === 'answer' && item.message);
    // The question's row yields false. Array lengths must match as well, so no further row may be
    // present.
    expect(check()).toMatchObject([false, { verification: { status: 'checking' } }]);
    api.job.mockResolvedValue(job({ status: 'failed', answer: checking }));
    await pass(1000);
    // The service's page still says `checking`; the reload must not bring that back.
    serve(question('q', 'Sales?'), checking);
    await engine.reload();
    expect(check()).toMatchObject([false, { verification: { status: 'interrupted' } }]);
  });
});

test('what changed during a job is shown at its end', async () => {
  const { engine, rows } = await open();
  engine.ask('Sales?');
  await pass();
  // Returns without changing the rows: while a job runs, the reload is postponed, and the end of
  // the last run triggers it.
  await engine.reload();
  expect(rows()).toEqual(['Sales?']);
  serve(question('q', 'Sales?'), answer('a'), answer('changed'));
  api.job.mockResolvedValue(job({ status: 'succeeded', answer: answer('a') }));
  await pass(1000);
  expect(rows()).toEqual(['Sales?', 'a', 'changed']);
});

test('a failure gives way once a later question was answered', async () => {
  const { engine, rows } = await open();
  // The first job comes back from its start already failed, under its own ids, so `Costs?` gets a
  // failure row. The later default job belongs to `Sales?`.
  api.startJob.mockResolvedValueOnce(job({ id: 'i', question_message_id: 'p', status: 'failed' }));
  engine.ask('Costs?');
  await pass();
  api.job.mockResolvedValue(job({ status: 'succeeded', answer: answer('a') }));
  engine.ask('Sales?');
  await pass();
  expect(rows()).toEqual(['Costs?', expect.any(String), 'Sales?', 'a']);
  serve(question('p', 'Costs?'), question('q', 'Sales?'), answer('a'), answer('release'));
  await engine.reload();
  // The failure stays until the reload, then goes because a later question has its answer. The
  // question itself remains.
  expect(rows()).toEqual(['Costs?', 'Sales?', 'a', 'release']);
});

test.each([
  ['a refused poll', 'job'],
  ['a refused start', 'startJob'],
] as const)(
  'after %s, a question that had arrived stands once, and gets its answer',
  async (_, call) => {
    const listed = [question('old'), answer('before')];
    serve(...listed);
    const { engine, rows } = await open();
    // The call is refused although the question did arrive. For a refused start the engine has not
    // even received a message id to match its row with.
    api[call].mockRejectedValueOnce(new ApiError('X', '', null, 503));
    engine.ask('Sales?');
    await pass();
    listed.push(question('q', 'Sales?'));
    // The first round lists the question without an answer, so the failure row stays. The second
    // adds `a`, which replaces the failure.
    for (const end of [expect.any(String), 'a']) {
      serve(...listed);
      await engine.reload();
      expect(rows()).toEqual(['old', 'before', 'Sales?', end]);
      listed.push(answer('a'));
    }
  },
);
