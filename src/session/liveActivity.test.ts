/*
 * Runs a live activity against a driver of mocks and checks which native calls reach it. An
 * activity queues its calls behind the native start, so the tests await its methods before they
 * look at the mocks. The registry of jobs is shared by the module and every test uses the job id
 * 'j', hence the reset before each one.
 */
import { setLocale } from '@/i18n/locale';
import type { LiveActivityKind } from '@/platform/system/widgetsModule.types';
import {
  beginAiLiveActivity,
  liveActivityLink,
  liveActivityTitle,
  markLiveActivityRegistered,
  resetLiveActivityRegistry,
} from './liveActivity';

/**
 * `started` stands for the outcome of the native start: an id by default, or a rejection for a
 * phone that refuses.
 */
function begin(kind: LiveActivityKind, started: Promise<string | null> = Promise.resolve('id')) {
  const driver = {
    start: jest.fn(() => started),
    update: jest.fn(async () => {}),
    end: jest.fn(async () => {}),
  };
  const start = { jobId: 'j', orgId: 'o', title: 'Why?', detail: 'Reading', deepLink: '' };
  return { driver, activity: beginAiLiveActivity(driver, { ...start, kind }) };
}

/**
 * The fields that stay the same in these states; a later `title` or `actionLabel` in `more`
 * replaces the one here.
 */
const state = (more: object) => ({ title: 'Why?', totalSteps: 3, actionLabel: '', ...more });

beforeEach(() => {
  setLocale('en');
  resetLiveActivityRegistry();
});

test('a title from a question, and a link that ids can not break', () => {
  expect(liveActivityTitle('  Why  did\n\tit fall? ')).toBe('Why did it fall?');
  expect(liveActivityTitle('x'.repeat(300))).toHaveLength(240);
  // The slash inside 'o/1' becomes %2F, so the id remains a single segment of the path.
  expect(liveActivityLink('chat', 'o/1', 'j')).toBe('pelmora://live/chat/o%2F1/j');
});

test('each step shows once, and nothing after the end', async () => {
  const { driver, activity } = begin('chat');
  // Step 0 is raised to 1, which with the same detail equals the state shown at the start, so no
  // call is made.
  await activity.update('Reading', 0);
  // Step 7 is capped at 3, which makes the next update a repeat that is dropped.
  void activity.update('Counting', 7);
  void activity.update('Counting', 3);
  // Not awaited on purpose: `succeed` marks the activity as ended before its native call runs, so
  // the failure and the late update below are already ignored.
  const ending = activity.succeed('Ready', 'Open it');
  await activity.fail('Failed', 'Too late');
  await activity.update('Late', 2);
  await ending;
  expect(driver.start).toHaveBeenCalledWith(
    expect.objectContaining({
      labels: expect.objectContaining({ 'title.success': 'Answer ready' }),
      state: state({ phase: 'working', detail: 'Reading', step: 1 }),
    }),
  );
  expect(driver.update.mock.calls).toEqual([
    ['id', state({ phase: 'working', detail: 'Counting', step: 3 })],
  ]);
  expect(driver.end.mock.calls).toEqual([
    ['id', state({ phase: 'success', detail: 'Open it', step: 3 })],
  ]);
});

test('what was built ends under its own title, what was stopped under the first one', async () => {
  const built = begin('widget-create');
  await built.activity.succeed('Sales by hour', 'Saved', 'Open');
  const done = { phase: 'success', title: 'Sales by hour', detail: 'Saved', step: 3 };
  expect(built.driver.end).toHaveBeenCalledWith('id', state({ ...done, actionLabel: 'Open' }));
  const stopped = begin('agent');
  // The title passed to `fail` is not used; the end state keeps 'Why?' and carries the status.
  await stopped.activity.fail('Stopped', '', '', 'cancelled');
  const end = { phase: 'failure', detail: '', step: 3, status: 'cancelled' };
  expect(stopped.driver.end).toHaveBeenCalledWith('id', state(end));
});

test('the client lets go once the service can update the activity, also of a step still waiting', async () => {
  const { driver, activity } = begin('chat');
  activity.handoffToServer();
  // Handing off alone does not silence the client: the job is not registered yet, so this update
  // still goes out.
  await activity.update('Counting', 2);
  // Queued but not yet run when the job is registered on the next line. The check is made again
  // when its turn comes, so 'Writing' is never sent.
  const waiting = activity.update('Writing', 3);
  markLiveActivityRegistered('j');
  await waiting;
  await activity.succeed('Ready', '');
  expect(driver.update).toHaveBeenCalledTimes(1);
  expect(driver.end).not.toHaveBeenCalled();
});

test('a phone that shows no activity disturbs nobody', async () => {
  // The rejected start turns into a null id, so `ready` still resolves and later calls skip the
  // driver.
  const { driver, activity } = begin('chat', Promise.reject(new Error('not allowed')));
  await activity.ready;
  await activity.update('Counting', 2);
  await activity.succeed('Ready', '');
  expect([driver.update, driver.end].flatMap((call) => call.mock.calls)).toEqual([]);
});
