/*
 * Checks when blocks are allowed to mount, on fake timers. Blocks mounted together form one burst
 * of requests, and `ready` gives the positions, counted from 1, of those granted so far.
 */
import { act, renderHook } from '@testing-library/react-native';
import { holdIdleMounts, useIdleMount } from './idleMount';

let clock = Date.now();

beforeEach(() => {
  // An hour on, so that no test joins the burst of the one before.
  clock += 3_600_000;
  jest.useFakeTimers({ now: clock });
});

afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function mountBlocks(count: number) {
  const blocks: Awaited<ReturnType<typeof mountBlock>>[] = [];
  for (let index = 0; index < count; index += 1) blocks.push(await mountBlock());
  const ready = () => blocks.flatMap(({ result }, index) => (result.current[0] ? [index + 1] : []));
  return { blocks, ready };
}

const mountBlock = () => renderHook(() => useIdleMount());

test('grants the newest three of a burst, one at a time', async () => {
  const { ready } = await mountBlocks(5);
  await pass(690);
  expect(ready()).toEqual([]);
  await pass(20);
  expect(ready()).toEqual([5]);
  await pass(160);
  expect(ready()).toEqual([4, 5]);
  await pass(5000);
  expect(ready()).toEqual([3, 4, 5]);
});

test('a later burst drops what was still waiting', async () => {
  const first = await mountBlocks(1);
  await pass(400);
  const second = await mountBlocks(1);
  // The second request comes 400 ms after the first, more than the 300 ms gap that separates
  // bursts, so the waiting list is emptied.
  await pass(5000);
  expect([first.ready(), second.ready()]).toEqual([[], [1]]);
});

test('a block that is reached for mounts at once and takes nothing from the burst', async () => {
  const { blocks, ready } = await mountBlocks(5);
  await act(async () => blocks[4]?.result.current[1]());
  expect(ready()).toEqual([5]);
  // Block 5 left the queue without being counted as a grant, so the burst still has its three for
  // blocks 4, 3 and 2.
  await pass(5000);
  expect(ready()).toEqual([2, 3, 4, 5]);
});

test('nothing mounts until scrolling has been over for a while', async () => {
  const { ready } = await mountBlocks(1);
  for (let scrolled = 0; scrolled < 20; scrolled += 1) {
    holdIdleMounts();
    await pass(100);
  }
  // The last hold came 100 ms ago and lasts 400, so this stops 50 ms short of its end.
  await pass(250);
  expect(ready()).toEqual([]);
  await pass(250);
  expect(ready()).toEqual([1]);
});
