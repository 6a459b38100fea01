import { fetchWithAbortTimeout, REQUEST_TIMEOUT, type Transport } from './transports';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a call that runs out of time says so', async () => {
  const never: Transport = (_url, { signal }) =>
    new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('aborted')));
    });
  const call = fetchWithAbortTimeout(never, 50)('', {}).catch((error: Error) => error.name);
  await jest.advanceTimersByTimeAsync(50);
  expect(await call).toBe(REQUEST_TIMEOUT);
});

test('a call that fails by itself keeps its error and leaves no timer', async () => {
  const lost: Transport = () => Promise.reject(new Error('refused'));
  await expect(fetchWithAbortTimeout(lost, 50)('', {})).rejects.toThrow('refused');
  expect(jest.getTimerCount()).toBe(0);
});
