/*
 * Checks how changes behave when replies are late, lost or refused, or when the user signs out
 * meanwhile. The real client code runs, including `api`, `grants` and `dashboards`; only the
 * transport is scripted. A test sets `service.answer` or lists replies with `answers`, starts
 * changes, lets `outcome` bring them to an end, and then looks at `sent`, the log of requests, or
 * at the result. `sent` goes on growing within a test, so the counts in later steps include the
 * earlier requests.
 */
import { isUnloadGuarded } from '@/platform/system/unloadGuard';
import { auth } from './account/auth';
import { api } from './client';
import { dashboards } from './dashboards/dashboards';
import { grants } from './organisation/grants';
import {
  answers,
  failed,
  html,
  lost,
  ok,
  outcome,
  sent,
  service,
  signIn,
  signOut,
  silent,
  type Reply,
} from './testing/scriptedService';
import { clearTokens, saveTokens } from './tokens';
import { onUnclearOutcome } from './unclearOutcome';

jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test/v1',
  apiEnabled: true,
}));
// The transport is replaced by the module that the tests import themselves, so `service` and
// `sent` here are the ones that the client's requests go through.
jest.mock('./transport/requestTransport', () => jest.requireActual('./testing/scriptedService'));

beforeEach(signIn);
afterEach(signOut);

/** Sends both at once; gives what arrived, in order. The first one's connection is lost once. */
async function changeTwice(older: () => Promise<unknown>, newer: () => Promise<unknown>) {
  const arrived: string[] = [];
  service.answer = ({ path, options }) => {
    // The request being answered is already in `sent`, so 1 means the very first. It is not put in
    // `arrived`; its repetition is.
    if (sent.length === 1) return lost();
    arrived.push(`${path} ${String(options.body)}`);
    return ok([]);
  };
  await outcome(Promise.all([older(), newer()]));
  return arrived;
}

/**
 * Gives a function, so nothing is sent before the test calls it. `changes` names what is changed
 * where the address alone doesn't tell, as with two versions of one thing.
 */
const save = (path: string, body: unknown, changes?: string) => () =>
  api(path, { method: 'PUT', body, changes });

type Save = () => Promise<unknown>;

test.each<[string, 'waits' | 'goes out at once', Save, Save]>([
  ['of the same', 'waits', save('/role', 1), save('/role', 2)],
  ['of something else', 'goes out at once', save('/role', 1), save('/name', 2)],
  [
    'of the same at another address',
    'waits',
    save('/versions/1', 1, '/version'),
    save('/versions/2', 2, '/version'),
  ],
])('after an unanswered one, a change %s %s', async (_, expected, older, newer) => {
  const arrived = await changeTwice(older, newer);
  // Run beside a change that sends nothing, the older one shows how its request looks in
  // `arrived`.
  const [alone = ''] = await changeTwice(older, async () => {});
  // The place of the older request tells who went first. If the newer one waits, the repeated
  // `/role` arrives before it, at 0; if not, `/name` arrives during the pause and the repeated
  // `/role` comes second, at 1.
  expect(arrived.indexOf(alone)).toBe(expected === 'waits' ? 0 : 1);
});

test.each<[string, Save]>([
  ['a setting', save('/role', 1)],
  ['a list', () => grants.changeForDashboard('o', 'd', (newest) => [...newest, 'cleo'])],
])('a browser asks before a reload until each change of %s has arrived', async (_, change) => {
  // Noted at each request, so a guard that is released between two of them, or after the first of
  // the two changes, shows up as false.
  const guardedAt: boolean[] = [];
  service.answer = () => {
    guardedAt.push(isUnloadGuarded());
    return ok([]);
  };
  await outcome(Promise.all([change(), change()]));
  expect(guardedAt).not.toContain(false);
  expect(isUnloadGuarded()).toBe(false);
});

test('a change that has to wait until after a sign-out is sent for the one who made it', async () => {
  let answerFirst: (reply: Reply) => void = () => {};
  service.answer = () =>
    sent.length === 1 ? new Promise<Reply>((resolve) => (answerFirst = resolve)) : ok(null);
  const changes = [save('/role', 1)(), save('/role', 2)()];
  await clearTokens();
  await saveTokens('next', 'refresh-of-next');
  await save('/role', 3)();
  answerFirst(ok(null));
  await Promise.all(changes);
  // The third change is sent while the first is still unanswered: another user's changes don't
  // wait for those of the one before. The second goes out last, after the first is answered, and
  // still with the old token.
  expect(sent).toEqual(['PUT /role Bearer old', 'PUT /role Bearer next', 'PUT /role Bearer old']);
});

test('a change of access that waits for its list until after a sign-out is saved for the one who made it', async () => {
  const change = grants.changeForDashboard('o', 'd', (newest) => [...newest, 'cleo']);
  service.answer = ({ options }) => ok(options.method === 'PUT' ? ['saved'] : ['ann']);
  await clearTokens();
  await saveTokens('next', 'refresh-of-next');
  expect(await outcome(change)).toEqual(['saved']);
  const url = '/orgs/o/dashboards/d/grants';
  // The list is read with the old token as well, not just saved with it.
  expect(sent).toEqual([`GET ${url} Bearer old`, `PUT ${url} Bearer old`]);
});

/**
 * Takes the id out before adding it, so applying it twice gives the same list: `['ann', 'cleo']`
 * stays `['ann', 'cleo']`. A change that may be made again needs this.
 */
const add = (id: string) =>
  grants.changeForDashboard('o', 'd', (newest) => [...newest.filter((one) => one !== id), id]);

// The first PUT carries ann, bob and cleo and gets no answer, while a colleague removes bob. The
// second try reads `['ann']` and saves `['ann', 'cleo']`; sending the first body again would have
// brought bob back.
test('a change of access that nobody answers is made again to the list as colleagues have left it', async () => {
  let granted = ['ann', 'bob'];
  service.answer = ({ options }) => {
    if (options.method !== 'PUT') return ok(granted);
    const isFirst = sent.filter((request) => request.startsWith('PUT')).length === 1;
    if (!isFirst) granted = JSON.parse(String(options.body)).user_ids;
    // A colleague's change, made during the silence.
    else granted = ['ann'];
    return isFirst ? silent() : ok(granted);
  };
  expect(await outcome(add('cleo'))).toEqual(['ann', 'cleo']);
});

test('a change of access is tried again while the service is being restarted', async () => {
  // Read, refused save, read again, save: the second try starts from a new reading, not from the
  // first list.
  answers(ok(['ann']), failed('MAINTENANCE', 503), ok(['ann']), ok(['ann', 'cleo']));
  expect(await outcome(add('cleo'))).toEqual(['ann', 'cleo']);
});

test('after an unclear outcome the screen loads anew once the service itself answers', async () => {
  const onDue = jest.fn();
  const stop = onUnclearOutcome(onDue);
  // All three have to be used up: neither a web page with status 200 nor an error 500 counts as
  // the service being back. The 401 does, since it carries a code of the service's own.
  const replies = [html(200), failed('BROKEN', 500), failed('ACCESS_TOKEN_INVALID', 401)];
  service.answer = ({ path, options }) => {
    if (options.method === 'PUT') return lost();
    // It is written for whoever watches the service, in any format.
    if (path === '/health') return { status: 200, body: 'up' };
    return replies.shift() ?? html(500);
  };
  expect(await outcome(api('/role', { method: 'PUT' }))).toBe('NETWORK -');
  expect(replies).toEqual([]);
  expect(onDue).toHaveBeenCalledTimes(1);
  stop();
});

test('a language that the service cannot take is not sent for ever', async () => {
  // Stands for a screen that sets the language again whenever it loads anew. If the refusal
  // counted as an unclear outcome, each load would cause the next.
  const reload = jest.fn(() => void auth.setLocale('ky').catch(() => {}));
  const stop = onUnclearOutcome(reload);
  service.answer = ({ options }) => (options.method === 'PUT' ? html(404) : ok({}));
  expect(await outcome(auth.setLocale('ky'))).toBe('BAD_RESPONSE 404');
  stop();
  expect(reload).not.toHaveBeenCalled();
});

test('an unanswered change of access loads the screen anew only if the next try fails too', async () => {
  const onDue = jest.fn();
  const stop = onUnclearOutcome(onDue);
  answers(ok([]), silent, ok(['ann']));
  expect(await outcome(add('cleo'))).toEqual(['ann']);
  expect(onDue).not.toHaveBeenCalled();
  // Here the second try already fails at reading the list. The caller gets that 403, but whether
  // the unanswered save went through is still unknown, so the screen has to load anew.
  answers(ok([]), silent, failed('FORBIDDEN', 403));
  expect(await outcome(add('cleo'))).toBe('FORBIDDEN 403');
  expect(onDue).toHaveBeenCalledTimes(1);
  stop();
});

test('changes of access that have to wait are saved together, and fail together', async () => {
  answers(ok(['ann']));
  await outcome(Promise.all([add('bob'), add('cleo'), add('dan')]));
  // One reading and one save for three changes, as they were all queued before the first reading
  // began.
  expect(sent).toHaveLength(2);
  service.answer = ({ options }) => (options.method === 'PUT' ? silent() : ok([]));
  const first = add('bob').catch(() => 'failed');
  // Lets the first change send its requests alone, so that the other two have to queue behind an
  // unanswered save.
  await jest.advanceTimersByTimeAsync(1);
  const others = [add('cleo'), add('dan')].map((change) => change.catch(() => 'failed'));
  expect(await outcome(Promise.all([first, ...others]))).toEqual(Array(3).fill('failed'));
  // Two tries of a reading and a save each. The second try takes the waiting changes along, so its
  // failure is theirs too and they send nothing of their own.
  expect(sent).toHaveLength(2 + 4);
});

test('a change of access never overtakes one that was made on another list', async () => {
  answers(ok([]));
  const ofDashboard = () => grants.changeForDashboard('o', 'd', () => ['ann']);
  const ofMember = () => grants.changeForMember('o', 'ann', () => []);
  // The third has the same address as the first but must not join it, as that would put it before
  // the member's change.
  await outcome(Promise.all([ofDashboard(), ofMember(), ofDashboard()]));
  const saved = sent.filter((request) => request.startsWith('PUT')).map((one) => one.split('/')[3]);
  expect(saved).toEqual(['dashboards', 'members', 'dashboards']);
});

test.each<[string, () => Promise<unknown>]>([
  ['published', () => dashboards.publish('o', 'new', { user_ids: ['ann'] })],
  [
    'created',
    () =>
      dashboards.create('o', { name: 'New', point_ids: ['p'], grant_user_ids: ['ann'] }, [
        { id: 'a' },
      ]),
  ],
])(
  'a change of a member’s access keeps a dashboard that is just being %s for them',
  async (_, share) => {
    let ofAnn = ['a'];
    service.answer = async ({ options }) => {
      // As on the service, a PUT replaces the whole list: whatever the sender had not read is
      // lost.
      if (options.method === 'PUT') ofAnn = JSON.parse(String(options.body)).dashboard_ids;
      if (options.method !== 'POST') return ok(ofAnn);
      // Access is given only at the end of a slow request, which leaves a change that doesn't wait
      // plenty of time to read and save the list too early.
      await new Promise((resolve) => setTimeout(resolve, 8_000));
      ofAnn = [...ofAnn, 'new'];
      return ok({ id: 'new' });
    };
    const change = () => grants.changeForMember('o', 'ann', (newest) => [...newest, 'b']);
    const shared = share();
    await jest.advanceTimersByTimeAsync(1);
    await outcome(Promise.all([shared, change()]));
    // The order matters: "new" before "b" shows that the member's list was read after the sharing
    // had ended. Without waiting, "b" would have been saved first, or "new" overwritten.
    expect(ofAnn).toEqual(['a', 'new', 'b']);
  },
);
