/*
 * Checks the limit, the order of results and the stop after a failure.
 */
import { mapLimited } from './mapLimited';

test('runs no more than the limit at once, and keeps the order', async () => {
  let running = 0;
  let most = 0;
  // The item of 10 ms ends before that of 30 ms, so order of completion would fail.
  const results = await mapLimited([30, 10, 20, 0], 2, async (ms) => {
    most = Math.max(most, ++running);
    await new Promise((resolve) => setTimeout(resolve, ms));
    running -= 1;
    return ms;
  });
  expect([results, most]).toEqual([[30, 10, 20, 0], 2]);
});

test('starts nothing more after a failure', async () => {
  const work = jest.fn(async (item: number) => {
    if (item === 2) throw new Error('NETWORK');
  });
  await expect(mapLimited([1, 2, 3, 4, 5, 6], 2, work)).rejects.toThrow('NETWORK');
  // Lets work already queued run on before the calls are counted.
  await new Promise(setImmediate);
  expect(work.mock.calls.length).toBeLessThan(5);
});
