/*
 * Checks how jobs advance, ask, fail and end, without waiting for real time. setUp defines one
 * kind of job with three steps on a clock that reads a local variable. Tests move that variable
 * with pass, or push steps through directly with stepJobs.
 */
import { notFound } from '../http/failure.ts';
import { createClock } from '../world/clock.ts';
import type { JobKind } from './job.ts';
import { createJobs } from './jobs.ts';

const owner = { orgId: 'mindal', personId: 'aigerim' };

function setUp(kind: Partial<JobKind<string, string>> = {}) {
  let now = 0;
  const jobs = createJobs(createClock(() => new Date(now)));
  const finish = jest.fn(() => 'done');
  const queue = jobs.define({ name: 'test', notFound: 'GONE', steps: () => 3, finish, ...kind });
  // Moving the time changes nothing by itself; jobs advance only inside catchUp. At the default
  // two seconds per step, pass(2) is worth one step.
  const pass = (seconds: number) => {
    now += seconds * 1000;
    jobs.catchUp();
  };
  return { queue, finish, pass, ...jobs.controls };
}

test('a job follows the clock and finishes once, also when its start is repeated', () => {
  const { queue, finish, pass } = setUp();
  const job = queue.start(owner, 'question', 'id');
  pass(3);
  // At 3 seconds one step is done and one second is left over. The leftover counts, so the fourth
  // second completes step two.
  pass(1);
  expect(queue.start(owner, 'question', 'id')).toMatchObject({ status: 'running', stepsDone: 2 });
  pass(60);
  pass(60);
  expect(job).toMatchObject({ status: 'succeeded', stepsDone: 3, result: 'done' });
  expect(finish).toHaveBeenCalledTimes(1);
  expect(queue.active(owner)).toEqual([]);
  expect(queue.cancel(job)).toBe(false);
});

// Sharing opens a job to the same organisation only: the last row is shared and has the same
// person, yet finds nothing.
test.each([
  ['a colleague', { ...owner, personId: 'elena' }, false, 0],
  ['a colleague, when shared', { ...owner, personId: 'elena' }, true, 1],
  ['its owner in another organisation', { ...owner, orgId: 'tal' }, true, 0],
])('listing a job as %s', (_, caller, sharedWithOrg, count) => {
  const { queue } = setUp({ sharedWithOrg });
  queue.start(owner, 'question');
  expect(queue.active(caller)).toHaveLength(count);
});

test('a question holds the job until it is answered, and the wait does not count as work', () => {
  const question = { text: { ru: 'Какой?', en: 'Which?' } };
  const { queue, pass } = setUp({ afterStep: (job) => (job.answers.length ? null : question) });
  const job = queue.start(owner, 'question');
  pass(600);
  expect(job).toMatchObject({ status: 'asking', stepsDone: 1, question });
  // The first answer sets the job running again, so the second finds nothing to answer and is
  // refused.
  expect([queue.answer(job, 'This'), queue.answer(job, 'That')]).toEqual([true, false]);
  // Answering restarts the step's time at 600 seconds, so two more seconds give exactly one step.
  pass(2);
  expect(job).toMatchObject({ status: 'running', stepsDone: 2, answers: ['This'] });
});

test('a job that a test failed has no effect until it is retried', () => {
  const { queue, finish, failNextJob, stepJobs } = setUp();
  // The planned error waits in the queue until a job reaches its end and is used up there, which
  // is why the retry succeeds.
  failNextJob('test', 'NO_LUCK');
  const job = queue.start(owner, 'question');
  stepJobs('test', 3);
  expect(job).toMatchObject({ status: 'failed', error: { code: 'NO_LUCK' } });
  expect(finish).not.toHaveBeenCalled();
  queue.retry(job);
  stepJobs('test', 3);
  expect(job).toMatchObject({ status: 'succeeded', attempt: 2, error: null });
});

test('a job fails with the failure that its work throws, and a cancelled one never runs', () => {
  const { queue, pass } = setUp({
    finish: () => {
      throw notFound('DASHBOARD_NOT_FOUND');
    },
  });
  const [failing, cancelled] = [queue.start(owner, 'one'), queue.start(owner, 'two')];
  queue.cancel(cancelled);
  // The failure is kept in the job and not thrown out of catchUp, so this call returns normally.
  pass(60);
  expect(failing).toMatchObject({ status: 'failed', error: { code: 'DASHBOARD_NOT_FOUND' } });
  expect(cancelled).toMatchObject({ status: 'cancelled', stepsDone: 0 });
});
