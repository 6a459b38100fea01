/*
 * Checks which replies `useLoad` may show when keys change, loads fail or data is edited. Each
 * request stays open until the test settles it by its number, counted from 0 in the order of the
 * calls, so replies can come late.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLoad } from './useLoad';

async function mount() {
  const requests: { resolve(data: string): void; reject(error: Error): void }[] = [];
  const load = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
  const hook = await renderHook((key: string | null) => useLoad(key, load), { initialProps: 'a' });
  return {
    ...hook,
    shown: () => hook.result.current.data ?? hook.result.current.status,
    answer: (nth: number, data: string) => act(async () => requests[nth]?.resolve(data)),
    refuse: (nth: number) => act(async () => requests[nth]?.reject(new Error('NETWORK'))),
  };
}

test("a new key shows neither the old key's data nor its late reply", async () => {
  const { result, rerender, shown, answer } = await mount();
  await answer(0, 'of a');
  const old = result.current;
  // Request 1 belongs to "a"; the change of key then starts request 2 for "b".
  void old.refresh();
  await rerender('b');
  await answer(1, 'of a, late');
  expect(shown()).toBe('loading');
  // The old `retry` finds "a" no longer mounted: it neither resets the state nor sends a request,
  // so number 2 is still that of "b".
  await act(async () => old.retry());
  await answer(2, 'of b');
  expect(shown()).toBe('of b');
});

test('a failed load can be retried; a failed or stale refresh keeps the data', async () => {
  const { result, shown, answer, refuse } = await mount();
  await refuse(0);
  expect(shown()).toBe('error');
  await act(async () => result.current.retry());
  expect(shown()).toBe('loading');
  await answer(1, 'data');

  const failure = result.current.refresh().catch((error: Error) => error.message);
  await refuse(2);
  expect([await failure, shown()]).toEqual(['NETWORK', 'data']);

  void result.current.refresh();
  // The edit drops request 3, whose reply would otherwise overwrite it.
  await act(async () => result.current.setData(() => 'edited'));
  await answer(3, 'data');
  expect(shown()).toBe('edited');
});
