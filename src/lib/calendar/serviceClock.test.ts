/*
 * Checks that the service's time corrects a wrong phone clock, and that the reference day follows
 * it. The correction is kept between calls and between tests, so the order of the replies matters.
 */
import { followCalendar, getReferenceDay } from './referenceDay';
import { noteServiceTime, serviceNow } from './serviceClock';

const HOUR_MS = 3_600_000;
const NOON = Date.parse('2026-03-10T12:00:00Z');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A reply that took a while, dated by a service whose clock is right. */
function reply(phoneAhead: number, tookMs: number) {
  // The phone's clock now stands at the arrival of the reply; the second argument of
  // `noteServiceTime` is its reading at the start. The result is the error of `serviceNow` in
  // milliseconds.
  jest.setSystemTime(NOON + phoneAhead + tookMs);
  // `toUTCString` drops the milliseconds, which is why the tests allow an error of up to 1000.
  noteServiceTime(new Date(NOON + tookMs / 2).toUTCString(), NOON + phoneAhead);
  return serviceNow() - (NOON + tookMs);
}

test('the time is right on a phone whose clock is not, also after somebody has set it', () => {
  expect(reply(0, 20_000)).toBe(0);
  expect(Math.abs(reply(3 * HOUR_MS, 100))).toBeLessThanOrEqual(1000);
  expect(Math.abs(reply(-24 * HOUR_MS, 100))).toBeLessThanOrEqual(1000);
  // The slow reply that follows must not replace what this instant one has measured.
  const error = reply(-24 * HOUR_MS, 0);
  expect(reply(-24 * HOUR_MS, 20_000)).toBe(error);
  expect(Math.abs(reply(0, 100))).toBeLessThanOrEqual(1000);
});

// Nothing here calls `followCalendar`: the import of `referenceDay` registers it to run on a
// correction.
test('the day of the dashboards follows as soon as a reply tells that the phone has another one', () => {
  reply(0, 100);
  reply(-24 * HOUR_MS, 100);
  expect(getReferenceDay()).toEqual({ y: 2026, m: 2, d: 10 });
  reply(0, 100);
  expect(getReferenceDay()).toEqual({ y: 2026, m: 2, d: 10 });
});

test('a clock that shows the right time of day in a wrong time zone also tells the day', () => {
  jest.setSystemTime(new Date(2026, 2, 10, 23, 30));
  // The service is an hour ahead, at 00:30 on the 11th by the phone's zone, yet the day stays the
  // 10th.
  noteServiceTime(new Date(Date.now() + HOUR_MS).toUTCString(), Date.now());
  followCalendar();
  expect(getReferenceDay()).toEqual({ y: 2026, m: 2, d: 10 });
});

test('a reply without a date changes nothing', () => {
  reply(HOUR_MS, 100);
  const before = serviceNow();
  noteServiceTime(null, Date.now());
  expect(serviceNow()).toBe(before);
});
