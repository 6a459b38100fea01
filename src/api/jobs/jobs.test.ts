/*
 * Checks the start, poll and cancel loops against scripted requests, with pauses that are recorded
 * instead of slept through. `scripted` supplies the request, the `wait` and a clock, and each test
 * compares the result with the requests or pauses it took. What the three loops share, namely
 * which errors are final and what stops them, is run once per loop from one table. The session,
 * the connection and the service's time are module state, which the tests change through the real
 * functions.
 */
import { noteServiceTime } from '@/lib/calendar/serviceClock';
import { ApiError } from '../errors';
import { clearTokens } from '../tokens';
import { connectionLost, connectionWorks } from '../transport/connection';
import { cancelJob } from './cancelJob';
import type { JobLoopOptions } from './jobLoop';
import { pollUntilDone } from './pollUntilDone';
import { startChatJobUntilConnected, startWithRetry } from './startJob';

type Job = { status: string; created_at?: string };

const running: Job = { status: 'running' };
const done: Job = { status: 'done' };
const isDone = ({ status }: Job) => status === 'done';
const failure = (code: string) => new ApiError(code, '');
const offline = failure('NETWORK');

/** A request with these outcomes in turn (the last one repeats), and a clock that only waits move. */
function scripted(...outcomes: (Job | Error)[]) {
  const waits: number[] = [];
  const request = jest.fn(async (): Promise<Job> => {
    const next = outcomes.length > 1 ? outcomes.shift() : outcomes[0];
    // An outcome that is an Error becomes a rejection, which is how a failed request is written in
    // a script.
    if (!next || next instanceof Error) throw next;
    return next;
  });
  const wait = async (ms: number) => {
    // `push` returns the new length, so the twenty-first pause throws. As this `wait` resolves at
    // once, an endless loop would run on microtasks alone, and Jest's own timeout would never get
    // its turn.
    if (waits.push(ms) > 20) throw new Error('The loop never ends');
  };
  // The clock starts at 0, the epoch, and after pauses of 1000 and 3000 it reads 4000. Dates in
  // these tests are therefore written relative to `new Date(0)`.
  return { request, waits, wait, now: () => waits.reduce((sum, ms) => sum + ms, 0) };
}

describe('starting', () => {
  test('backs off up to half a minute and never gives up', async () => {
    const { request, wait, waits } = scripted(...Array<Error>(7).fill(offline), running);
    expect(await startChatJobUntilConnected(request, { wait })).toBe(running);
    // Each failure doubles the pause: the fifth gives 1500 × 2^4 = 24 000. The sixth would give
    // 1500 × 2^5 = 48 000, which the limit cuts to 30 000.
    expect(waits).toEqual([1500, 3000, 6000, 12_000, 24_000, 30_000, 30_000]);
  });

  test('a question is sent as soon as another request gets through', async () => {
    const { request } = scripted(offline, running);
    connectionLost();
    // The returned promise never settles, so only the news of a connection can end the pause. That
    // news is queued because `wait` runs before `pauseUntilConnected` is entered, when nothing
    // could be listening to it yet.
    function wait() {
      queueMicrotask(connectionWorks);
      return new Promise<void>(() => {});
    }
    expect(await startChatJobUntilConnected(request, { wait })).toBe(running);
  });

  test('the quick form rejects with the error of its third try', async () => {
    const last = failure('INTERNAL_SERVER_ERROR');
    const { request, wait, waits } = scripted(offline, failure('BAD_RESPONSE'), last, running);
    await expect(startWithRetry(request, { wait })).rejects.toBe(last);
    // The pauses are 600 × 1 and 600 × 2. The third failure is thrown before a pause, so the
    // scripted `running` is never reached.
    expect(waits).toEqual([600, 1200]);
  });
});

describe.each<[string, (request: () => Promise<Job>, options: JobLoopOptions) => Promise<unknown>]>(
  [
    ['startChatJobUntilConnected', startChatJobUntilConnected],
    ['startWithRetry', startWithRetry],
    ['pollUntilDone', (request, options) => pollUntilDone(request, { ...options, isDone })],
  ],
)('%s', (_, loop) => {
  test.each([failure('CLAUDE_LIMIT'), failure('NOT_FOUND'), new TypeError()])(
    'does not retry %s',
    async (error) => {
      // A loop that retried would get `done` and resolve, so the rejection proves that it stopped
      // at the first error.
      const { request, wait } = scripted(error, done);
      await expect(loop(request, { wait })).rejects.toBe(error);
    },
  );

  test.each([
    ['an abort', async (controller: AbortController) => controller.abort()],
    ['a sign-out', () => clearTokens()],
  ])('sends nothing more after %s', async (_name, interrupt) => {
    const controller = new AbortController();
    const { request } = scripted(offline, done);
    // The interruption comes during the pause after the first failure, because the loops look at
    // the signal and the session only between steps.
    const options = { signal: controller.signal, wait: () => interrupt(controller) };
    // Once stopped, `startWithRetry` rejects with its last error while the other two resolve with
    // null; the catch makes them comparable.
    expect(await loop(request, options).catch(() => null)).toBeNull();
    expect(request).toHaveBeenCalledTimes(1);
  });
});

describe('polling', () => {
  test('reports every reply, skips failed requests and asks for each interval anew', async () => {
    const { request, wait, waits } = scripted(running, offline, done);
    const onUpdate = jest.fn();
    // No pause is recorded yet when the first interval is asked for, so it is 1000; the one after
    // the failed request is 3000.
    const intervalMs = () => (waits.length === 0 ? 1000 : 3000);
    expect(await pollUntilDone(request, { isDone, onUpdate, wait, intervalMs })).toBe(done);
    expect(onUpdate.mock.calls).toEqual([[running], [done]]);
    expect(waits).toEqual([1000, 3000]);
  });

  test('can wait first and skip every failure', async () => {
    const { request, wait, waits } = scripted(failure('NOT_FOUND'), done);
    await pollUntilDone(request, { isDone, wait, waitFirst: true, retryOn: () => true });
    // One pause precedes the first request and one follows its failure. `NOT_FOUND` would reject
    // under the default `retryOn`.
    expect(waits).toEqual([1000, 1000]);
  });

  test.each([done, failure('NOT_FOUND')])('drops what arrives after an abort: %s', async (late) => {
    const controller = new AbortController();
    const onUpdate = jest.fn();
    // The poll runs up to its first await at once, so the request is already under way when the
    // abort comes. Its late error must not reject either: the stop check comes before `retryOn`.
    const poll = pollUntilDone(scripted(late).request, {
      isDone,
      onUpdate,
      signal: controller.signal,
    });
    controller.abort();
    expect(await poll).toBeNull();
    expect(onUpdate).not.toHaveBeenCalled();
  });

  // The third value is the clock at expiry, with a pause of 1000 and 3000 allowed. A date that
  // can't be used counts from the first reply at 0: ages 0 to 3000 pass and 4000 is too old. A
  // date of -3000 is exactly 3000 old at first and 4000 after one pause, while -3001 is over the
  // limit at once.
  test.each([
    ['old by a clock that may be wrong', new Date(-1e9).toISOString(), 4000, false],
    ['exactly as old as allowed', new Date(-3000).toISOString(), 1000],
    ['a millisecond older', new Date(-3001).toISOString(), 0],
    ['dated in the future', new Date(1e9).toISOString(), 4000],
    ['without a readable date', 'soon', 4000],
  ])('expires a job %s', async (_, created_at, after, isTimeKnown = true) => {
    if (isTimeKnown) noteServiceTime(new Date().toUTCString(), Date.now());
    const { request, wait, now } = scripted({ ...running, created_at });
    const expiry = { maxAgeMs: 3000, expire: (job: Job) => ({ ...job, status: 'expired' }) };
    const job = await pollUntilDone(request, { isDone, wait, now, expiry });
    expect([job?.status, now()]).toEqual(['expired', after]);
  });

  test('an undated job goes on when its first reply tells that the phone is a day slow', async () => {
    const { request, wait } = scripted(running, done);
    function fetchJob() {
      // No `now` is passed, so the poll reads the service's time, which this reply moves a day
      // ahead. Had the start been noted before the reply, the job would seem about 86 400 000 ms
      // old, and it would expire.
      noteServiceTime(new Date(Date.now() + 86_400_000).toUTCString(), Date.now());
      return request();
    }
    const expiry = { maxAgeMs: 3000, expire: () => running };
    expect(await pollUntilDone(fetchJob, { isDone, wait, expiry })).toBe(done);
  });
});

// Each row gives the reply to the cancel, the job as fetched afterwards and the outcome. Only
// `ENDED` leads to that fetch: in the rows expecting "stopped" or "answered" without it, an
// offline fetch would have given "unreachable".
test.each([
  [{ status: 'cancelled' }, offline, 'stopped'],
  [done, offline, 'answered'],
  [offline, offline, 'unreachable'],
  [failure('NOT_FOUND'), offline, 'stopped'],
  [failure('ENDED'), done, 'answered'],
  [failure('ENDED'), { status: 'cancelled' }, 'stopped'],
  [failure('ENDED'), offline, 'unreachable'],
])('a cancel that gets %j, for a job that is %j, counts as %s', async (reply, job, outcome) => {
  const stop = cancelJob({
    cancel: scripted(reply).request,
    fetchJob: scripted(job).request,
    isAnswered: isDone,
    refusals: { notFound: 'NOT_FOUND', ended: 'ENDED' },
  });
  expect(await stop).toBe(outcome);
});
