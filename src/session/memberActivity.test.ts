/*
 * Runs the activity tracker from start to stop and compares what it sends with short texts built
 * from the request bodies. Fake timers move the clock, and the caught AppState listener lets a
 * test send the client to the background and back. Pings go out at once while queued events need a
 * wait, so a ping comes before the app_open of the same opening.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { setCurrentOrg } from './currentOrg';
import {
  startActivityTracking,
  trackDashboardView,
  trackPushOpen,
  trackReportView,
} from './memberActivity';
import { forgetRequests, sent } from './testing/heldService';

jest.mock('@/api/client', () => jest.requireActual('./testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

let changeState: (state: AppStateStatus) => void;
let stop: () => void;

const second = 1_000;
const minute = 60 * second;

/** Requests since the last look: "a: report_view r1, …" for events of the organisation a, "a: ping" for pings. */
async function reported(): Promise<string[]> {
  const requests = (await sent()).filter(([request]) => request.includes('/activity/'));
  return requests.map(([request, body]) => {
    // In a request such as "POST /orgs/a/activity/…" the method and its space are part 0, so the
    // id is part 2.
    const orgId = request.split('/')[2];
    const { events = [] } = (body ?? {}) as { events?: Record<string, unknown>[] };
    const texts = events.map(({ kind, subject_id, meta }) =>
      [kind, subject_id, ...Object.values(meta ?? {})].filter(Boolean).join(' '),
    );
    return `${orgId}: ${texts.join(', ') || 'ping'}`;
  });
}

const wait = (ms: number) => jest.advanceTimersByTime(ms);

beforeEach(async () => {
  jest.useFakeTimers();
  // The spy must be in place before the start, because the tracker registers its listener there.
  const listening = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = 'active';
  // With no organisation yet, the opening sends nothing; setting one fires the tracker's
  // subscription, which then reports it.
  stop = startActivityTracking();
  // As at every start: the organisations are still loading.
  setCurrentOrg('a');
  const listener = listening.mock.lastCall?.[1];
  changeState = (state) => {
    AppState.currentState = state;
    listener?.(state);
  };
  wait(1_500);
  expect(await reported()).toEqual(['a: ping', 'a: app_open']);
});

afterEach(() => {
  // The tracker's started flag outlives a session reset: without this, the next start would return
  // at once and track nothing.
  stop();
  resetSessionState();
  forgetRequests();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('two short looks soon after each other are one', async () => {
  const leave = trackDashboardView('d1', 'week');
  wait(2 * second);
  leave();
  wait(10 * second);
  expect(await reported()).toEqual(['a: dashboard_view d1 week']);
  // Inside the 30 minute window no second view event is queued, yet the time adds up: 2 + 2 = 4
  // seconds.
  const leaveAgain = trackDashboardView('d1', 'week');
  wait(2 * second);
  leaveAgain();
  wait(17 * second);
  expect(await reported()).toEqual(['a: dashboard_view d1 4']);
});

test('viewing time belongs to the organisation that it was spent in', async () => {
  trackDashboardView('d1');
  wait(10 * second);
  await reported();
  setCurrentOrg('b');
  trackDashboardView('d2');
  wait(1_500);
  expect(await reported()).toEqual(['b: dashboard_view d2', 'a: dashboard_view d1 10']);
});

test('only time in front counts, and going to the background reports at once', async () => {
  trackDashboardView('d1');
  wait(5 * second);
  await reported();
  changeState('background');
  expect(await reported()).toEqual(['a: dashboard_view d1 5']);
  // Four minutes are less than the five that count as a new opening, so only a ping follows. They
  // are not viewing time either: the next report says 6 seconds, not 246.
  wait(4 * minute);
  changeState('active');
  expect(await reported()).toEqual(['a: ping']);
  wait(6 * second);
  changeState('background');
  expect(await reported()).toEqual(['a: dashboard_view d1 6']);
  wait(5 * minute);
  changeState('active');
  wait(1_500);
  expect(await reported()).toEqual(['a: ping', 'a: app_open']);
});

test('many events go in parts, the same view only once', async () => {
  for (let report = 0; report < 45; report += 1) trackReportView(`r${report}`);
  // If this repeat were queued, the last part would hold 6 events instead of 5.
  trackReportView('r0');
  wait(1_500);
  const sizes = (await reported()).map((events) => events.split(',').length);
  expect(sizes).toEqual([20, 20, 5]);
});

test('an opened push is reported without waiting, whatever else has started', async () => {
  stop();
  // The organisation given here wins over the current one, a, and the kind is cut from 50
  // characters to 40.
  trackPushOpen({ orgId: 'c', target: 'dashboard', subjectId: 'd', pushKind: 'k'.repeat(50) });
  expect(await reported()).toEqual([`c: push_open d ${'k'.repeat(40)} dashboard`]);
});

test('what is queued at the end is dropped', async () => {
  trackReportView('r1');
  stop();
  // A minute also covers the next heartbeat, so the empty result shows that the timer has ended
  // too.
  wait(minute);
  expect(await reported()).toEqual([]);
});
