/*
 * Drives the analytics facade with a mocked sink and a clock that moves only when a test moves it,
 * to check rate limiting, repeated screens, error deduplication, membership properties and a
 * failing sink.
 */
import { createAnalytics, type AnalyticsSink } from './createAnalytics';

function setUp() {
  const clock = { time: 1_000_000 };
  const sink = {
    capture: jest.fn(),
    screen: jest.fn(),
    identify: jest.fn(),
    register: jest.fn(),
    reset: jest.fn(),
    captureException: jest.fn(),
    addExceptionStep: jest.fn(),
  } satisfies AnalyticsSink;
  const analytics = createAnalytics({ getSink: () => sink, now: () => clock.time });
  return { analytics, sink, clock };
}

test('events beyond fifty in ten seconds are dropped', () => {
  const { analytics, sink, clock } = setUp();
  for (let sent = 0; sent < 51; sent += 1) analytics.track('widget_opened');
  expect(sink.capture).toHaveBeenCalledTimes(50);
  // The rate window includes its end: events exactly 10,000 ms old still count, so the screen is
  // refused. One millisecond later all fifty have expired.
  clock.time += 10_000;
  analytics.screen('home_chat');
  expect(sink.screen).not.toHaveBeenCalled();
  clock.time += 1;
  analytics.track('widget_opened');
  expect(sink.capture).toHaveBeenCalledTimes(51);
});

test('a screen counts again only after another one, or for another user', () => {
  const { analytics, sink } = setUp();
  // The second `a` is a repeat and is dropped, while the last one follows `b`. After that only
  // `reset` lets `a` through again.
  for (const name of ['a', 'a', 'b', 'a']) analytics.screen(name);
  analytics.reset();
  analytics.screen('a');
  expect(sink.screen.mock.calls.flat()).toEqual(['a', 'b', 'a', 'a']);
});

test('the same error is reported once in ten seconds', () => {
  const { analytics, sink, clock } = setUp();
  // The fingerprint takes the first 80 characters of a message, so the digits at position 81 don't
  // tell these errors apart.
  const long = 'x'.repeat(80);
  analytics.captureError(new Error(`${long}1`), { where: 'chat_ask', email: 'a@b.kz' });
  analytics.captureError(new Error(`${long}2`));
  expect(sink.captureException).toHaveBeenCalledTimes(1);
  expect(sink.captureException.mock.lastCall?.[1]).toEqual({ where: 'chat_ask' });
  // This window excludes its end, unlike the rate limit's: at exactly 10,000 ms the error passes
  // again.
  clock.time += 10_000;
  analytics.captureError(new Error(`${long}2`));
  expect(sink.captureException).toHaveBeenCalledTimes(2);
});

test('a user without an organisation keeps what was registered', () => {
  const { analytics, sink } = setUp();
  analytics.identify({ id: 'u1' });
  expect(sink.identify).toHaveBeenCalledWith('u1', {});
  expect(sink.register).not.toHaveBeenCalled();
  analytics.setOrg({ orgId: 'o1', role: 'admin' });
  expect(sink.register).toHaveBeenCalledWith({ org_id: 'o1', org_role: 'admin' });
});

test('a broken sink disturbs nobody', () => {
  const getSink = () => {
    throw new Error('no sink');
  };
  expect(() => createAnalytics({ getSink }).track('widget_opened')).not.toThrow();
});
