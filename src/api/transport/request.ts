import { getWantedLocale } from '@/i18n/locale';
import { noteServiceTime } from '@/lib/calendar/serviceClock';
import { API_BASE, apiEnabled } from '@/platform/network/service';
import { ApiError, NOT_IN_DEMO_CODE } from '../errors';
import { currentSession } from '../tokens';
import { connectionLost, connectionWorks } from './connection';
import { isTimeout, sendRepeatedly } from './repeat';
import { transportWithTimeout } from './requestTransport';
import { apiTelemetry } from './telemetry';
import { SILENCE_LIMIT_MS, SLOW_OPERATION_MS } from './timeLimits';
import type { RequestOptions, ResponseLike, Transport } from './transports';

/** The codes for an expired or rejected token. They are routine, so they aren't reported. */
export const AUTH_RETRY_CODES = ['AUTH_REQUIRED', 'ACCESS_TOKEN_INVALID', 'TOKEN_TYPE_MISMATCH'];

/** What the connection's failures mean for a request. The defaults are safe for any endpoint. */
export type RequestRules = {
  /** Whether it changes nothing: after a long silence it fails rather than starting the wait anew. True for GET. */
  reads?: boolean;
  /** Whether carrying it out twice does the same as once, so that a lost one is sent again. True for all but POST. */
  repeats?: boolean;
  /** Whether it removes something, so that a 404 after an unanswered try means done. True for DELETE. */
  deletes?: boolean;
  /** The refusal that, after an unanswered try, means done; the call then resolves with the refusal's `data`. */
  provedBy?: string;
  /** How long the connection may stay silent, where the limits for a repeatable request and any other don't fit. */
  silenceMs?: number;
};

/** Requests whose outcome is unknown, where a later refusal may tell it. */
const unansweredRequests = new Set<string>();

type ApiEnvelope = { status?: string; data?: unknown; code?: string; message?: string } | null;

/** Sends one request and gives the `data` of its reply. The reply's own status decides, not that of HTTP. */
export async function rawRequest<T>(
  path: string,
  options: RequestOptions,
  rules: RequestRules = {},
  ownTransport?: Transport,
): Promise<T> {
  if (!path.startsWith('/')) throw new ApiError('INVALID_PATH', 'The request has no valid path.');
  // Without a base URL a browser would send the request to whoever hosts the demo's files.
  if (!apiEnabled) throw new ApiError(NOT_IN_DEMO_CODE, 'No service is configured.');
  const method = options.method ?? 'GET';
  const { reads = method === 'GET', deletes = method === 'DELETE', provedBy } = rules;
  const { repeats = reads || method !== 'POST' } = rules;
  const { silenceMs = repeats ? SILENCE_LIMIT_MS : SLOW_OPERATION_MS } = rules;
  const transport = ownTransport ?? transportWithTimeout(silenceMs);
  const isProvable = deletes || provedBy !== undefined;
  const sameRequest = `${currentSession()} ${method} ${path} ${String(options.body)}`;
  const startedAt = Date.now();
  const call = () => ({ path, method, durationMs: Date.now() - startedAt });

  function failure(code: string, cause: string, reply?: ResponseLike, data?: unknown): ApiError {
    if (!AUTH_RETRY_CODES.includes(code)) {
      quietly(() =>
        apiTelemetry.failure({
          ...call(),
          code,
          status: reply?.status,
          requestId: reply?.headers.get('x-request-id'),
        }),
      );
    }
    return new ApiError(code, cause, data, reply?.status);
  }

  /** The outcome is unknown: the request may have been carried out. */
  function unanswered(error: unknown, otherwise: () => ApiError): ApiError {
    if (isProvable) unansweredRequests.add(sameRequest);
    return isTimeout(error)
      ? failure('TIMEOUT', 'Сервер слишком долго отвечает. Попробуйте ещё раз.')
      : otherwise();
  }

  const headers = { 'Accept-Language': getWantedLocale(), ...options.headers };
  let tries = 0;
  let sentAt = startedAt;
  let reply: ResponseLike;
  try {
    const send = () => {
      tries += 1;
      sentAt = Date.now();
      return transport(API_BASE + path, { ...options, method, headers });
    };
    // After a long silence a reader would rather see the failure, but a change wants to know its outcome.
    const outlastsSilence = !reads && silenceMs < SLOW_OPERATION_MS;
    reply = await sendRepeatedly(send, { repeats, outlastsSilence });
    connectionWorks();
  } catch (error) {
    connectionLost();
    throw unanswered(error, () =>
      failure('NETWORK', 'Нет соединения с сервером — проверьте интернет.'),
    );
  }

  let envelope: ApiEnvelope;
  try {
    envelope = (await reply.json()) as ApiEnvelope;
  } catch (error) {
    const isTooBig = reply.status === 413;
    if (isTooBig || (!repeats && isRefusal(reply.status))) {
      const code = isTooBig ? 'CHAT_ATTACHMENTS_TOO_BIG' : 'UNKNOWN';
      throw failure(code, 'Запрос отклонён.', reply);
    }
    throw unanswered(error, () =>
      failure('BAD_RESPONSE', 'Сервер ответил неожиданно. Попробуйте ещё раз.', reply),
    );
  }
  // Not for any reply: the login page of a Wi-Fi is dated by a router, whose clock may be years off.
  if (envelope?.status === 'OK' || envelope?.code) {
    noteServiceTime(reply.headers.get('date'), sentAt);
  }
  if (envelope?.status !== 'OK') {
    const { code, message, data } = envelope ?? {};
    const isProof =
      (deletes && reply.status === 404) || (provedBy !== undefined && code === provedBy);
    if (isProof && (unansweredRequests.delete(sameRequest) || tries > 1)) return data as T;
    throw failure(code ?? 'UNKNOWN', message ?? 'Что-то пошло не так.', reply, data);
  }
  unansweredRequests.delete(sameRequest);
  quietly(() => apiTelemetry.success(call()));
  return envelope.data as T;
}

/** Whether a gateway turned the request down, so that it would do the same again. */
function isRefusal(status: number): boolean {
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}

/** A telemetry error must not fail the request. */
function quietly(report: () => void) {
  try {
    report();
  } catch {}
}
