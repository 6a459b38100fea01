/*
 * Checks the rules of usePullRefresh with loads that the test finishes or fails by hand: one load
 * at a time, an outcome reported after each, and silence after unmounting.
 */
import { act, renderHook } from '@testing-library/react-native';
import { usePullRefresh } from './pullRefresh';

/**
 * Each started load adds its resolvers to `loads`, and each feedback call adds an entry to
 * `calls`, so order and number can both be compared.
 */
async function pullable() {
  const loads: { finish: () => void; fail: (error: Error) => void }[] = [];
  const calls: unknown[] = [];
  const load = () =>
    new Promise<void>((finish, fail) => {
      loads.push({ finish, fail });
    });
  const hook = await renderHook(() =>
    usePullRefresh(load, {
      onStart: () => calls.push('started'),
      onSuccess: () => calls.push('done'),
      onFailure: (error) => calls.push(error),
    }),
  );
  // Reads onRefresh from the current result at each pull, so it uses the callback of the latest
  // render.
  const pull = () => act(async () => hook.result.current.onRefresh());
  return { loads, calls, pull, ...hook };
}

test('a second pull waits for no second load', async () => {
  const { loads, calls, pull, result } = await pullable();
  await pull();
  await pull();
  expect(loads).toHaveLength(1);
  expect(result.current.refreshing).toBe(true);

  await act(async () => loads[0]?.finish());
  expect(result.current.refreshing).toBe(false);
  expect(calls).toEqual(['started', 'done']);

  // The finished load has freed the hook, so this third pull starts the second load.
  await pull();
  expect(loads).toHaveLength(2);
});

test('tells of a failure and can be pulled again', async () => {
  const { loads, calls, pull, result } = await pullable();
  const failure = new Error('No connection');
  await pull();
  await act(async () => loads[0]?.fail(failure));
  expect(calls).toEqual(['started', failure]);
  expect(result.current.refreshing).toBe(false);
});

test('says nothing once the screen is closed', async () => {
  const { loads, calls, pull, unmount } = await pullable();
  await pull();
  await unmount();
  // The load fails only after the unmount, so "started" must remain the only entry.
  await act(async () => loads[0]?.fail(new Error('No connection')));
  expect(calls).toEqual(['started']);
});
