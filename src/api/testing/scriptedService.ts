import { setLocale } from '@/i18n/locale';
import type { ApiError } from '../errors';
import { clearTokens, saveTokens } from '../tokens';
import type { RequestOptions } from '../transport/transports';

/** A mock of `transport/requestTransport`, with which everything above it runs as in the app. */
export const transportWithTimeout = () => async (url: string, options: RequestOptions) => {
  const path = url.replace('https://api.test/v1', '');
  sent.push(`${options.method} ${path} ${options.headers?.Authorization ?? '-'}`);
  const { status, body, date = null } = await service.answer({ path, options });
  return { status, headers: { get: () => date }, json: async () => JSON.parse(body) as unknown };
};

export type Reply = { status: number; body: string; date?: string };
type Sent = { path: string; options: RequestOptions };

/** Each test sets `answer`. Where it rejects, the connection is lost. */
export const service: { answer: (request: Sent) => Reply | Promise<Reply> } = {
  answer: () => html(500),
};

/** The requests of this test, each with its path and its signature. */
export const sent: string[] = [];

export const ok = (data: unknown, status = 200): Reply => ({
  status,
  body: JSON.stringify({ status: 'OK', data }),
});
export const failed = (code: string, status: number, more = {}): Reply => ({
  status,
  body: JSON.stringify({ status: 'ERROR', code, ...more }),
});
export const lost = () => Promise.reject(new TypeError('Network request failed'));
/** The connection fell silent. */
export const silent = () => Promise.reject(Object.assign(new Error(), { name: 'RequestTimeout' }));
export const html = (status: number): Reply => ({ status, body: '<html>' });

/** Answers in this order, then with the last one for ever. */
export function answers(...replies: (Reply | (() => Promise<Reply>))[]) {
  let next = 0;
  service.answer = () => {
    const reply = replies[Math.min(next++, replies.length - 1)] ?? html(500);
    return typeof reply === 'function' ? reply() : reply;
  };
}

/** For `beforeEach`. */
export async function signIn() {
  jest.useFakeTimers();
  setLocale('en');
  await saveTokens('old', 'refresh-1');
  sent.length = 0;
}

/** For `afterEach`. */
export async function signOut() {
  jest.useRealTimers();
  await clearTokens();
}

/** The outcome, with all retry delays skipped. */
export async function outcome(call: Promise<unknown>): Promise<unknown> {
  const settled = call.then(
    (data) => data,
    (error: ApiError) => `${error.code} ${error.status ?? '-'}`,
  );
  await jest.runAllTimersAsync();
  return settled;
}
