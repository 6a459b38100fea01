/** Answers of the client to the calls of a page that it shows. */

const posted: { id: string; name: string; payload: unknown }[] = [];

beforeAll(() => {
  window.ReactNativeWebView = { postMessage: (text) => posted.push(JSON.parse(text)) };
  jest.requireActual('./callBridge');
});
// The bridge starts its timers at the moment of a call, so the fake ones have to be there first.
// The array is emptied in place because the `postMessage` above keeps pushing into it.
beforeEach(() => {
  jest.useFakeTimers();
  posted.length = 0;
});
afterEach(() => jest.useRealTimers());

/**
 * Turns a rejection into its text, so either end can be awaited alike. The id can be read at once,
 * since the call is posted before `callAction` returns.
 */
const call = (name: unknown = 'more', payload?: unknown) => {
  const outcome = window.callAction!(name, payload).catch((error: Error) => error.message);
  return { outcome, id: posted.at(-1)!.id };
};
const answer = (message: object) => window.__pelmoraWidgetCall!(JSON.stringify(message));

test('answers find their calls in any order, and each call only once', async () => {
  const first = call(7);
  const second = call('more', { page: 2 });
  expect(posted).toMatchObject([
    { type: 'widget-call', name: '7', payload: {} },
    { type: 'widget-call', name: 'more', payload: { page: 2 } },
  ]);
  answer({ type: 'widget-call-result', id: second.id, ok: true, data: [2] });
  // This call is already settled, so the refusal must not change its result; the id `c9` after it
  // belongs to no call.
  answer({ type: 'widget-call-result', id: second.id, ok: false });
  answer({ type: 'widget-call-result', id: 'c9', ok: true });
  // Without an error text the call fails with the default message.
  answer({ type: 'widget-call-result', id: first.id, ok: false });
  expect(await second.outcome).toEqual([2]);
  expect(await first.outcome).toBe('Действие не выполнено');
});

test.each([
  ['a host that knows no calls', false, 2_500, 'Хост не поддерживает callAction'],
  ['a host that never ends', true, 150_000, 'Время ожидания действия истекло'],
])('%s is given up in time', async (_, isHeard, ms, text) => {
  // Each case checks both sides of its limit: still pending 1 ms before it, rejected on the
  // millisecond.
  const { outcome, id } = call();
  const settled = jest.fn();
  void outcome.then(settled);
  // An acknowledgement lifts the short limit of 2,500 ms and leaves the long one running.
  if (isHeard) answer({ type: 'widget-call-ack', id });
  await jest.advanceTimersByTimeAsync(ms - 1);
  expect(settled).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(settled).toHaveBeenCalledWith(text);
});
