/*
 * Tests the background poll against a held service, where each request waits until the test
 * answers it, and with fake timers. Each test starts through `follow` and then checks which
 * requests still go out.
 */
import { setCurrentOrg } from '@/session/currentOrg';
import { answer, forgetRequests, sent, settle } from '@/session/testing/heldService';
import { refreshWhenBuilt } from './refreshWhenBuilt';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

const BUILD = 'GET /orgs/o/widget-bulk-jobs/j';
/**
 * The async variant also lets promise callbacks run between timers, which the poll needs to go on.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  forgetRequests();
  setCurrentOrg('o');
});
afterEach(() => jest.useRealTimers());

/**
 * The poll isn't awaited, since its promise settles only once polling ends.
 */
async function follow(status: string) {
  void refreshWhenBuilt('o', 'j');
  await answer(BUILD, { status });
  await settle();
  await sent();
}

test('the list is read anew once a build has ended', async () => {
  await follow('running');
  await pass(5000);
  await answer(BUILD, { status: 'done' });
  expect(await sent()).toContainEqual(['GET /orgs/o/dashboards', undefined]);
});

// 61 minutes pass the limit of one hour. The further minute would hold twelve intervals of five
// seconds, yet must bring no request.
test('nobody asks for ever about a build that ended in an unknown way', async () => {
  await follow('withdrawn');
  await pass(61 * 60_000);
  await answer(BUILD, { status: 'withdrawn' });
  await sent();
  await pass(60_000);
  expect(await sent()).toEqual([]);
});

// An empty result also shows that the other organisation's list isn't reloaded.
test('after a switch of the organisation nobody asks about the build', async () => {
  await follow('running');
  setCurrentOrg('other');
  await pass(5000);
  await answer(BUILD, { status: 'running' });
  await sent();
  await pass(60_000);
  expect(await sent()).toEqual([]);
});
