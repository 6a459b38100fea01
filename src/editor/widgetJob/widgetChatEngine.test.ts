/*
 * Runs the chat engine against spied API calls and the real store of pending jobs. The tests
 * follow a request from sending to its final phase, through failed starts, a chat closed halfway,
 * and the change from creating a widget to editing it. They check the pending record as well as
 * the visible state, because that record is what lets another engine continue the job.
 */
import type { WidgetAgentJob } from '@/api/dashboards/widgetJobs';
import { widgets } from '@/api/dashboards/widgets';
import { ApiError } from '@/api/errors';
import { t } from '@/i18n/translate';
import { loadPendingWidgetJob } from './pendingWidgetJob';
import { createWidgetChatEngine } from './widgetChatEngine';
import { initialChatState, type WidgetChatTarget } from './widgetChatState';

// Retries and polls go on without real waiting, but still give way to the event loop between
// steps.
jest.mock('@/lib/async/sleep', () => ({
  sleep: () => new Promise((resolve) => setImmediate(resolve)),
}));

const EDIT: WidgetChatTarget = { kind: 'widget', widgetId: 'w', title: 'Revenue' };
/**
 * The status is deliberately neither "succeeded" nor "failed": `hasEnded` knows just those two, so
 * this job is polled further.
 */
const RUNNING: WidgetAgentJob = { id: 'j', status: 'cancelled', steps: ['Reading'] };
const DONE: WidgetAgentJob = {
  ...RUNNING,
  status: 'succeeded',
  result: { widget_id: 'new', version_id: 'v', title: 'Guests', answer: 'Done' },
};

const refusal = (code: string) => new ApiError(code, '');

/**
 * `start` and `read` are spied on without a reply; a test gives them one before it sends.
 */
function setUp(target = EDIT) {
  const onCreated = jest.fn();
  const engine = createWidgetChatEngine(
    { orgId: 'o', dashboardId: 'd' },
    initialChatState(target, 'mobile'),
    () => ({ period: { period: 'week' }, onCreated }),
  );
  return {
    engine,
    onCreated,
    start: jest.spyOn(widgets, 'startEditJob'),
    read: jest.spyOn(widgets, 'agentJob'),
  };
}

// The widget itself fails to load in these tests, yet a job can still end as answered, because
// `reload` swallows such errors.
beforeEach(() => {
  jest.spyOn(widgets, 'run').mockRejectedValue(refusal('NETWORK'));
  jest.spyOn(widgets, 'versions').mockResolvedValue([]);
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['NETWORK', 3, 'answered', ''],
  ['TIMEOUT', 3, 'answered', ''],
  ['WIDGET_EDIT_SCOPE_CONFLICT', 1, 'error', 'editor.surfaceScopeConflict'],
] as const)(
  'a start that fails with %s is tried %i times and ends %s',
  async (code, tries, phase, text) => {
    const { engine, start, read } = setUp();
    // After three lost starts the engine still polls, as the service may have the job: one bad
    // reply, one running, then done. A scope conflict is final after one try.
    start.mockRejectedValue(refusal(code));
    read
      .mockRejectedValueOnce(refusal('BAD_RESPONSE'))
      .mockResolvedValueOnce(RUNNING)
      .mockResolvedValue(DONE);
    // The second call finds the phase "thinking" and returns, so there are 3 tries and not 6.
    await Promise.all([engine.send('darker'), engine.send('darker')]);
    expect(start).toHaveBeenCalledTimes(tries);
    expect(engine.state.get()).toMatchObject({ phase, failure: text && t(text) });
    expect(await loadPendingWidgetJob()).toBeNull();
  },
);

test('a chat closed during the start leaves its job to the next chat on that widget', async () => {
  const { engine, start, read } = setUp();
  const close = engine.open();
  start.mockImplementation(async () => {
    close();
    return RUNNING;
  });
  await engine.send('darker');
  expect(read).not.toHaveBeenCalled();
  // The record stays, but a chat on another widget does not find it.
  expect(
    await loadPendingWidgetJob({
      orgId: 'o',
      dashboardId: 'd',
      operation: 'edit',
      widgetId: 'other',
    }),
  ).toBeNull();

  read.mockResolvedValue({
    ...RUNNING,
    id: 'j',
    status: 'failed',
    error: { code: 'WIDGET_AGENT_JOB_TIMEOUT' },
  });
  // Spying again on the same method returns the existing spy, so `start` still holds the first
  // chat's call.
  const next = setUp().engine;
  next.open();
  await new Promise<void>((resolve) =>
    next.state.subscribe(() => next.state.get().phase === 'error' && resolve()),
  );
  expect(next.state.get()).toMatchObject({ request: 'darker', failure: t('editor.jobTimeout') });
  // The job is polled by the id that the first chat sent, not by the "j" in the reply.
  expect(read).toHaveBeenCalledWith('o', start.mock.calls[0]?.[3].progress_id);
});

test('a new widget is confirmed first, and later requests edit it', async () => {
  const { engine, start, onCreated } = setUp({ kind: 'create' });
  const create = jest.spyOn(widgets, 'startCreateJob').mockResolvedValue(DONE);
  await engine.send('guests');
  expect(create).not.toHaveBeenCalled();
  await engine.confirm();
  expect(create.mock.calls[0]?.[2]).toMatchObject({ prompt: 'guests', period_type: 'week' });

  // A job that succeeded without a result counts as failed, and `onCreated` stays at its one call
  // from the creation.
  start.mockResolvedValue({ ...DONE, result: null });
  await engine.send('darker');
  expect(start.mock.calls[0]?.[2]).toBe('new');
  expect(engine.state.get().phase).toBe('error');
  expect(onCreated).toHaveBeenCalledTimes(1);
});
