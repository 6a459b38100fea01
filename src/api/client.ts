import { isApiError } from '@/lib/errorCode';
import { secondFetch } from '@/platform/network/httpClients';
import { ApiError } from './errors';
import { tryRefresh } from './refresh';
import { areTokensTakenOver, authHeader, currentSession } from './tokens';
import { AUTH_RETRY_CODES, rawRequest, type RequestRules } from './transport/request';
import {
  transportWithTimeout,
  fetchWithAbortTimeout,
  type Transport,
} from './transport/transports';

/** Longer than other calls: the client that sends forms doesn't tell how far they are. */
const FORM_UPLOAD_TIMEOUT_MS = 45_000;
/** For an operation during which the service asks another system, or the AI. */
export const SLOW_OPERATION_MS = 90_000;

type CallOptions = RequestRules & {
  method?: string;
  body?: unknown;
  /** False for calls that need no session; they are neither signed nor repeated after a refresh. */
  auth?: boolean;
  /** How long the connection may stay silent, when not as long as usual. */
  silenceMs?: number;
};

/** Sends a request and returns the reply's `data`; every failure is an `ApiError`. */
export function api<T = unknown>(
  path: string,
  { method = 'GET', body, auth = true, silenceMs, ...rules }: CallOptions = {},
): Promise<T> {
  return withTokenRefresh(auth, () => {
    const headers = { 'Content-Type': 'application/json', ...(auth && authHeader()) };
    const options = {
      method,
      headers,
      body: body === undefined ? undefined : JSON.stringify(body),
    };
    return rawRequest<T>(path, options, transportWithTimeout(silenceMs), rules);
  });
}

/** Posts a filled form with its files. */
export function apiForm<T = unknown>(
  path: string,
  form: FormData,
  rules?: RequestRules,
): Promise<T> {
  const transport = fetchWithAbortTimeout(secondFetch, FORM_UPLOAD_TIMEOUT_MS);
  return withTokenRefresh(true, () =>
    rawRequest<T>(path, { method: 'POST', headers: authHeader(), body: form }, transport, rules),
  );
}

/** Posts bytes that `transport` supplies itself. */
export function apiBinary<T = unknown>(path: string, transport: Transport): Promise<T> {
  return withTokenRefresh(true, () => {
    const headers = { 'Content-Type': 'application/octet-stream', ...authHeader() };
    return rawRequest<T>(path, { method: 'POST', headers }, transport);
  });
}

/** A fresh `authHeader` for a file that was refused with the old one; empty when the session is over. */
export async function refreshAuthHeader(): Promise<{ Authorization?: string }> {
  return (await tryRefresh()) ? authHeader() : {};
}

/** Whether no reply came. The service may have carried the request out all the same. */
export function isTransportError(error: unknown): boolean {
  return error instanceof ApiError && ['NETWORK', 'TIMEOUT'].includes(error.code);
}

/** Whether the same call may succeed on retry. */
export function isTransientError(error: unknown): boolean {
  if (!isApiError(error)) return false;
  const { code, status = 0 } = error;
  return (
    ['NETWORK', 'TIMEOUT', 'BAD_RESPONSE', 'KEYCHAIN_UNAVAILABLE'].includes(code) ||
    status === 429 ||
    status >= 500
  );
}

/** Runs a request, and retries it once after a token refresh. */
async function withTokenRefresh<T>(
  auth: boolean,
  run: () => Promise<T>,
  retriesLeft = 2,
): Promise<T> {
  const session = currentSession();
  const sentWith = authHeader().Authorization;
  try {
    return await run();
  } catch (error) {
    const refused = error instanceof ApiError && AUTH_RETRY_CODES.includes(error.code);
    if (!auth || !refused || retriesLeft === 0 || session !== currentSession()) throw error;
    // A refusal may arrive after another request has refreshed the token already.
    const renewed = sentWith !== authHeader().Authorization || (await tryRefresh());
    // Repeated after a sign-out, it would act in the name of whoever signed in next.
    if (!renewed || session !== currentSession()) throw error;
    // A refusal of a fresh token is final, but one taken over from another tab may have expired too.
    return withTokenRefresh(auth, run, areTokensTakenOver() ? retriesLeft - 1 : 0);
  }
}
