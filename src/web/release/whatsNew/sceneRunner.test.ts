/*
 * Checks with a fake clock that waits left over from a restart or stop do not reach `act`.
 */
import { createSceneRunner } from './sceneRunner';

test('a restarted or stopped script never acts again', async () => {
  jest.useFakeTimers();
  const act = jest.fn();
  const runner = createSceneRunner(
    { poster: () => '', play: (_, { wait }) => wait(100).then(act) },
    {} as HTMLElement,
  );
  runner.start();
  await jest.advanceTimersByTimeAsync(50);
  runner.start();
  // The second start, at 50 ms, acts at 150 and 250; its next wait, due at 350, is overtaken by
  // the stop at 300.
  await jest.advanceTimersByTimeAsync(250);
  runner.stop();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(act).toHaveBeenCalledTimes(2);
});
