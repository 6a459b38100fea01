import { getLocale } from '../../i18n/locale';
import { sleep } from '../../lib/async/sleep';
import { API_BASE, apiEnabled } from '../../platform/network/service';
import { ApiError, NOT_IN_DEMO_CODE } from '../errors';
import { apiTelemetry } from './telemetry';
import {
  REQUEST_TIMEOUT,
  type RequestOptions,
  type ResponseLike,
  type Transport,
} from './transports';

/** The codes for an expired or rejected token. They are routine, so they aren't reported. */
export const AUTH_RETRY_CODES = ['AUTH_REQUIRED', 'ACCESS_TOKEN_INVALID', 'TOKEN_TYPE_MISMATCH'];

const GATEWAY_RETRY_STATUSES = [502, 503, 504];
const GATEWAY_PAUSES_MS = [600, 1_800];
const REJECTION_PAUSE_MS = 600;

type ApiEnvelope = { status?: string; data?: unknown; code?: string; message?: string } | null;

/**
 * Sends one request and gives the `data` of its reply. The reply's own status decides, not that of HTTP.
 * `alwaysRetry` marks a request that may be sent twice although it is no GET.
 */
export async function rawRequest<T>(
  path: string,
  options: RequestOptions,
  transport: Transport,
  alwaysRetry = false,
): Promise<T> {
  if (!path.startsWith('/')) throw new ApiError('INVALID_PATH', 'The request has no valid path.');
  // Without a base URL a browser would send the request to whoever hosts the demo's files.
  if (!apiEnabled) throw new ApiError(NOT_IN_DEMO_CODE, 'No service is configured.');
  const method = options.method ?? 'GET';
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

  let reply: ResponseLike;
  try {
    const headers = { 'Accept-Language': getLocale(), ...options.headers };
    const retryable = alwaysRetry || method === 'GET';
    reply = await send(API_BASE + path, { ...options, method, headers }, transport, retryable);
  } catch (error) {
    throw error instanceof Error && error.name === REQUEST_TIMEOUT
      ? failure('TIMEOUT', 'Сервер слишком долго отвечает. Попробуйте ещё раз.')
      : failure('NETWORK', 'Нет соединения с сервером — проверьте интернет.');
  }

  let envelope: ApiEnvelope;
  try {
    envelope = (await reply.json()) as ApiEnvelope;
  } catch {
    throw failure('BAD_RESPONSE', 'Сервер ответил неожиданно. Попробуйте ещё раз.', reply);
  }
  if (envelope?.status !== 'OK') {
    const { code = 'UNKNOWN', message = 'Что-то пошло не так.', data } = envelope ?? {};
    throw failure(code, message, reply, data);
  }
  quietly(() => apiTelemetry.success(call()));
  return envelope.data as T;
}

/** Retries idempotent requests: once after a lost connection, twice on a gateway error. */
async function send(
  url: string,
  options: RequestOptions,
  transport: Transport,
  retryable: boolean,
): Promise<ResponseLike> {
  let mayReconnect = retryable;
  const pauses = retryable ? [...GATEWAY_PAUSES_MS] : [];
  for (;;) {
    try {
      const reply = await transport(url, options);
      const pause = GATEWAY_RETRY_STATUSES.includes(reply.status) ? pauses.shift() : undefined;
      if (pause === undefined) return reply;
      await sleep(pause);
    } catch (error) {
      if (!mayReconnect) throw error;
      mayReconnect = false;
      await sleep(REJECTION_PAUSE_MS);
    }
  }
}

/** A telemetry error must not fail the request. */
function quietly(report: () => void) {
  try {
    report();
  } catch {}
}
