/*
 * Feeds the poller failing, malformed and valid answers under fake timers, then checks what
 * reaches the callback and that stopping ends the requests.
 */
import { followCaptureServer } from './captureServer';

test('polling outlives every bad answer and reports each request once', async () => {
  jest.useFakeTimers();
  const answer = (body: unknown) => async () => ({ json: async () => body }) as Response;
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(answer({ scene: 7, n: 2, t: 0 }))
    .mockRejectedValueOnce(new TypeError('no server'))
    .mockImplementationOnce(answer(null))
    .mockImplementationOnce(answer({ scene: 'chat', n: 0 }))
    .mockImplementationOnce(answer({ scene: 'chat', n: '1', t: 0 }))
    .mockImplementationOnce(
      (_, init) => new Promise((__, reject) => init?.signal?.addEventListener('abort', reject)),
    )
    .mockImplementationOnce(answer({ scene: 'chat', n: 1, t: 40 }))
    .mockImplementationOnce(answer({ scene: 'report', n: 1, t: 80 }));
  const onRequest = jest.fn();

  const stop = followCaptureServer(onRequest);
  await jest.advanceTimersByTimeAsync(5000);
  // Four quick failures start at 0, 20, 40 and 60 ms. The fifth request, at 80 ms, hangs until its
  // 5000 ms timeout, so a sixth can't have begun.
  expect(fetched).toHaveBeenCalledTimes(5);
  await jest.advanceTimersByTimeAsync(500);
  // The second answer with n 1 is dropped despite its new scene, and the numeric scene 7 arrives
  // as null.
  expect(onRequest.mock.calls.flat()).toEqual([
    { scene: 'chat', n: 1, t: 40 },
    { scene: null, n: 2, t: 0 },
  ]);

  stop();
  fetched.mockClear();
  await jest.advanceTimersByTimeAsync(500);
  expect(fetched).not.toHaveBeenCalled();
});
