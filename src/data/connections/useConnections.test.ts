/*
 * Runs the connection hooks against a mocked list request and checks when they reload, what they
 * show meanwhile and what they keep after a failure. Fake timers drive the age limits, and the
 * number of `list` calls shows whether a request was made. Replies and the revision live outside
 * the hooks, so the order of steps within a test matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import { connections } from '@/api/data/connections';
import { resetSessionState } from '@/lib/state/sessionReset';
import { openApp } from '@/ui/timing/appState.testing';
import { markConnectionsChanged } from './revision';
import { STALE_AFTER_MS, useLivePointConnections, useRefreshOnFocus } from './useConnections';

// With the API off the hooks have no key to load by, and no request would be made.
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/api/data/connections', () => ({
  connections: { list: jest.fn(), progress: async () => [] },
}));

const list = jest.mocked(connections.list);
/**
 * Builds new objects at each call, so an unchanged identity in a test can't come from a shared
 * reply.
 */
const reply = () => [
  {
    plugin_id: 'iiko',
    title: 'iiko',
    category: 'pos',
    bindings: [{ id: 'b', point_id: 'p', needs_action: false, health: 'ok', connected_at: '' }],
  },
];

beforeEach(() => {
  jest.useFakeTimers();
  // Replies are shared between screens; without the reset a test could start from the rows of the
  // one before.
  resetSessionState();
  list.mockReset().mockImplementation(async () => reply());
});
afterEach(() => jest.useRealTimers());

test('reloads on return only when old, or changed since its load began', async () => {
  // The change falls inside the first load, which had noted the earlier revision. Its reply
  // therefore counts as outdated as soon as it arrives.
  list.mockImplementationOnce(async () => {
    markConnectionsChanged();
    return reply();
  });
  const { result } = await renderHook(() => useLivePointConnections('org', 'p'));
  const { items } = result.current;
  const requestsAfter = async (ms: number) => {
    jest.advanceTimersByTime(ms);
    await act(async () => result.current.refreshIfStale());
    return list.mock.calls.length;
  };
  // The first call reloads because of the revision. At 10 seconds that second reply is still
  // young; at 31 seconds it is past the limit of 30, so a third request goes out.
  expect([
    await requestsAfter(0),
    await requestsAfter(10_000),
    await requestsAfter(21_000),
  ]).toEqual([2, 2, 3]);
  // An equal reply must not replace the rows.
  expect(result.current.items).toBe(items);
});

test('shows what a colleague has repaired to whoever comes back to the client', async () => {
  const comeBack = openApp();
  const { result } = await renderHook(() => useLivePointConnections('org', 'p'));
  list.mockResolvedValue([]);
  // One millisecond more than the limit, as an age equal to it isn't yet stale.
  jest.advanceTimersByTime(STALE_AFTER_MS + 1);
  await comeBack();
  expect(result.current.items).toEqual([]);
});

test('a screen in view reloads when a binding changes, also during a load', async () => {
  // Keeps hold of the first request's resolver, so the test can answer it after the second one.
  let answerLate: (late: ReturnType<typeof reply>) => void = () => {};
  list.mockImplementationOnce(() => new Promise((resolve) => (answerLate = resolve)));
  const { result } = await renderHook(() => {
    const load = useLivePointConnections('org', 'p');
    useRefreshOnFocus(load.refreshIfStale);
    return load;
  });
  list.mockResolvedValue([]);
  await act(async () => markConnectionsChanged());
  // The overtaken reply still carries a row; the empty list from the newer request must stand.
  await act(async () => answerLate(reply()));
  expect(result.current).toMatchObject({ loading: false, items: [] });

  list.mockResolvedValue(reply());
  await act(async () => markConnectionsChanged());
  expect(result.current.items).toHaveLength(1);
});

test('a failed reload keeps the rows, but another point never shows them', async () => {
  const { result, rerender } = await renderHook(
    (pointId: string) => useLivePointConnections('org', pointId),
    { initialProps: 'p' },
  );
  list.mockRejectedValue(new Error('offline'));
  await act(async () => result.current.refresh());
  expect(result.current).toMatchObject({ error: true, items: [{ bindingId: 'b' }] });
  // Lists are loaded per organisation and filtered by point, so the kept reply is still there but
  // has no row for this point.
  await rerender('other');
  expect(result.current.items).toEqual([]);
});

test('the next screen starts from the last reply, unless it is old, outdated or another user’s', async () => {
  const open = async () => {
    const { result } = await renderHook(() => useLivePointConnections('org', 'p'));
    return result;
  };
  await open();
  // One resolver is added per request, so the index tells which request is being answered.
  const answers: (() => void)[] = [];
  list.mockImplementation(() => new Promise((resolve) => answers.push(() => resolve([]))));
  const second = await open();
  // The rows come from the first screen's reply while the second screen's own request is still
  // open.
  expect(second.current).toMatchObject({ loading: false, items: [{ bindingId: 'b' }] });
  const third = await open();
  // One request serves both.
  expect(answers).toHaveLength(1);
  await act(async () => answers[0]?.());
  expect([second.current.items, third.current.items]).toEqual([[], []]);

  // A raised revision rules out the last reply, so the next screen has to wait for its own.
  markConnectionsChanged();
  expect((await open()).current.loading).toBe(true);
  await act(async () => answers[1]?.());
  expect((await open()).current.loading).toBe(false);
  await act(async () => answers[2]?.());
  resetSessionState();
  expect((await open()).current.loading).toBe(true);
  await act(async () => answers[3]?.());
  // Ten minutes exceed the five for which a reply may be used as a start.
  jest.advanceTimersByTime(600_000);
  expect((await open()).current.loading).toBe(true);
});

test('a screen that started from the last reply tells that it could not load its own', async () => {
  // This screen loads successfully and leaves the reply from which the next one starts.
  await renderHook(() => useLivePointConnections('org', 'p'));
  list.mockRejectedValue(new Error('offline'));
  const { result } = await renderHook(() => useLivePointConnections('org', 'p'));
  expect(result.current).toMatchObject({ error: true, items: [{ bindingId: 'b' }] });
});
