/*
 * Checks how long toasts stay, which host shows them and what becomes of them when a host comes or
 * goes. Fake timers move the time on, and each host records what it is told to draw.
 */
import { dismissFailure, openToastHost, showToast, toastDuration, type Toast } from './toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function openHost() {
  const drawn: (Toast | null)[] = [];
  const close = openToastHost((toast) => drawn.push(toast));
  return { close, shown: () => drawn.at(-1)?.message ?? null };
}

// Time isn't simply proportional to length: 100 letters get 75 ms each, while 10 get more than
// that and 500 get less.
test.each([
  [10, 3200],
  [100, 7500],
  [500, 12_000],
])('a message of %i letters stays for %i ms', (letters, ms) => {
  expect(toastDuration('x'.repeat(letters))).toBe(ms);
});

test('a new toast replaces the last one and gets its whole time', () => {
  const host = openHost();
  showToast('First');
  jest.advanceTimersByTime(3000);
  showToast('Second');
  // Now at 6000 ms, past the 3200 of the first toast, whose timer must not remove the second.
  jest.advanceTimersByTime(3000);
  expect(host.shown()).toBe('Second');
  jest.advanceTimersByTime(200);
  expect(host.shown()).toBeNull();
  host.close();
});

test('the newest host shows, and hands an unfinished toast on when it goes', () => {
  const root = openHost();
  const sheet = openHost();
  showToast('Saved', 'edge');
  expect([root.shown(), sheet.shown()]).toEqual([null, 'Saved']);

  jest.advanceTimersByTime(1000);
  sheet.close();
  // The root shows the toast for 3200 ms from the handover; the second spent in the sheet isn't
  // deducted.
  jest.advanceTimersByTime(3000);
  expect(root.shown()).toBe('Saved');
  jest.advanceTimersByTime(200);
  expect(root.shown()).toBeNull();

  root.close();
});

test('only a failure is taken away before its time', () => {
  const host = openHost();
  showToast('Saved');
  dismissFailure();
  expect(host.shown()).toBe('Saved');
  showToast('Not saved', 'edge', 'error');
  dismissFailure();
  expect(host.shown()).toBeNull();
  host.close();
});

test('a message waits for the first host', () => {
  showToast('This invite was not found');
  // Time without a host doesn't use up the message.
  jest.advanceTimersByTime(5000);
  const host = openHost();
  expect(host.shown()).toBe('This invite was not found');
  host.close();
});
