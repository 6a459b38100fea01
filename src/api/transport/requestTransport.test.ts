import { transportWithTimeout } from './requestTransport';

jest.mock('@/platform/network/httpClients', () => ({
  secondFetch: (_url: string, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('aborted')));
    }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a form has the time that its files need on a slow line', async () => {
  const form = new FormData();
  form.append('file', new Blob(['x'.repeat(1_000_000)]));
  let outcome = 'under way';
  transportWithTimeout(90_000)('', { method: 'POST', body: form }).catch((error: Error) => {
    outcome = error.name;
  });
  await jest.advanceTimersByTimeAsync(180_000);
  expect(outcome).toBe('under way');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(outcome).toBe('RequestTimeout');
});
