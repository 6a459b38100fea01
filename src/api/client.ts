import { ApiError } from './errors';
import { tryRefresh } from './refresh';
import { isTokenOld, noteTokenLife, tokenAgeMs } from './tokenAge';
import {
  areTokensTakenOver,
  authHeader,
  currentSender,
  currentSession,
  hasTokens,
  type Sender,
} from './tokens';
import { sendInOrder } from './transport/changeOrder';
import { AUTH_RETRY_CODES, rawRequest, type RequestRules } from './transport/request';
import { SLOW_OPERATION_MS } from './transport/timeLimits';
import type { Transport } from './transport/transports';
import { changeFailed } from './unclearOutcome';

type CallRules = RequestRules & {
  /**
   * What the request changes, as a path: it waits for older changes of the same. By default PUT, PATCH and DELETE
   * change what their own path names, and POST nothing that another request could.
   */
  changes?: string;
  /**
   * Whether the screen loads anew after a change that got no reply. False for a try that the caller repeats, and for
   * what a reload itself may send: it would go on for ever.
   */
  reloads?: boolean;
};

export type CallOptions = CallRules & {
  method?: string;
  body?: unknown;
  /** Whoever is signed in now, unless the request was asked for earlier. */
  sender?: Sender;
  /** False for calls that need no session; they are neither signed nor repeated after a refresh. */
  auth?: boolean;
};

/** Sends a request and returns the reply's `data`; every failure is an `ApiError`. */
export function api<T = unknown>(
  path: string,
  { method = 'GET', body, auth = true, sender, ...rules }: CallOptions = {},
): Promise<T> {
  const { changes = ['PUT', 'PATCH', 'DELETE'].includes(method) ? path : undefined } = rules;
  const json = body === undefined ? undefined : JSON.stringify(body);
  const send = (signature: Signature) => {
    const headers = { 'Content-Type': 'application/json', ...signature };
    return rawRequest<T>(path, { method, headers, body: json }, rules);
  };
  return auth ? sendSigned(send, { ...rules, changes }, sender) : send({});
}

/** Posts a filled form with its files. */
export function apiForm<T = unknown>(
  path: string,
  form: FormData,
  rules: CallRules = {},
): Promise<T> {
  return sendSigned(
    (headers) =>
      rawRequest<T>(
        path,
        { method: 'POST', headers, body: form },
        { silenceMs: SLOW_OPERATION_MS, ...rules },
      ),
    rules,
  );
}

/** Posts bytes that `transport` supplies itself. */
export function apiBinary<T = unknown>(path: string, transport: Transport): Promise<T> {
  return sendSigned((signature) => {
    const headers = { 'Content-Type': 'application/octet-stream', ...signature };
    return rawRequest<T>(path, { method: 'POST', headers }, {}, transport);
  });
}

/** A fresh `authHeader` for a file that was refused with the old one; empty when the session is over. */
export async function refreshAuthHeader(): Promise<{ Authorization?: string }> {
  return (await tryRefresh()) ? authHeader() : {};
}

type Signature = Sender['signature'];
type Send<T> = (signature: Signature) => Promise<T>;

/** Sends a request in the name of its sender, in order with the others that change the same. */
function sendSigned<T>(
  send: Send<T>,
  { changes, reloads = true }: CallRules = {},
  { session, signature } = currentSender(),
): Promise<T> {
  // One that had to wait is still this user's, though they have signed out meanwhile.
  const run = () =>
    session === currentSession() ? withTokenRefresh(send, session) : send(signature);
  if (!changes) return run();
  const reply = sendInOrder(`${session}${changes}`, run);
  if (reloads) reply.catch(changeFailed);
  return reply;
}

/** Sends a request, and repeats it once after a token refresh. */
async function withTokenRefresh<T>(send: Send<T>, session: number, retriesLeft = 2): Promise<T> {
  // An old token would only be refused first: one more wait on a slow line.
  if (isTokenOld() && hasTokens()) {
    const renewed = await tryRefresh();
    if (!renewed || session !== currentSession()) {
      throw new ApiError('AUTH_REQUIRED', 'The session is over.');
    }
  }
  const signature = authHeader();
  try {
    return await send(signature);
  } catch (error) {
    const refused = error instanceof ApiError && AUTH_RETRY_CODES.includes(error.code);
    if (!refused || retriesLeft === 0 || session !== currentSession()) throw error;
    // A refusal may arrive after another request has refreshed the token already.
    const isRefreshed = signature.Authorization !== authHeader().Authorization;
    const ageMs = tokenAgeMs();
    const renewed = isRefreshed || (await tryRefresh());
    // Repeated after a sign-out, it would act in the name of whoever signed in next.
    if (!renewed || session !== currentSession()) throw error;
    if (!isRefreshed) noteTokenLife(ageMs);
    // A refusal of a fresh token is final, but one taken over from another tab may have expired too.
    return withTokenRefresh(send, session, areTokensTakenOver() ? retriesLeft - 1 : 0);
  }
}
