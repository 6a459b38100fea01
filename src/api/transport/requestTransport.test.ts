/*
 * Checks how long a body sent through the second client may take: the silence limit plus the time
 * its bytes need at the slowest upload rate.
 */
import { enableFallbackTransport } from './fallbackTransport';
import { transportWithTimeout } from './requestTransport';

jest.mock('@/platform/network/httpClients', () => ({
  secondFetch: (_url: string, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('aborted')));
    }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const bytes = 'x'.repeat(1_000_000);

function formWithFile() {
  const form = new FormData();
  form.append('file', new Blob([bytes]));
  return form;
}

test.each([
  ['a form', formWithFile],
  ['a text with files in it, through the second client,', () => bytes],
])('%s has the time that its files need on a slow line', async (_, createBody) => {
  const body = createBody();
  // A form takes the second client anyway, but a text does so only after this. The switch stays on
  // for the rest of the module.
  if (typeof body === 'string') enableFallbackTransport();
  let outcome = 'under way';
  transportWithTimeout(90_000)('', { method: 'POST', body }).catch((error: Error) => {
    outcome = error.name;
  });
  // 1,000,000 bytes at 10 per ms add 100,000 ms to the 90,000, so the limit falls at 190 s,
  // between the two checks.
  await jest.advanceTimersByTimeAsync(180_000);
  expect(outcome).toBe('under way');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(outcome).toBe('RequestTimeout');
});
