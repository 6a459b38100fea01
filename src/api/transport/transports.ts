import { secondFetch, standardFetch } from '../../platform/network/httpClients';
import { isFallbackTransport } from './fallbackTransport';

export type RequestOptions = {
  method?: string;
  headers?: Record<string, string>;
  body?: string | FormData;
  signal?: AbortSignal;
};

export type ResponseLike = {
  status: number;
  ok: boolean;
  headers: { get(name: string): string | null };
  json(): Promise<unknown>;
};

/** Sends one HTTP request; rejects when there is no response. */
export type Transport = (url: string, options: RequestOptions) => Promise<ResponseLike>;

/** The name of the error that a transport rejects with when its time ran out. */
export const REQUEST_TIMEOUT = 'RequestTimeout';

export function defaultTransport(): Transport {
  return isFallbackTransport() ? secondFetch : standardFetch;
}

/** A transport that times out after `ms`, including reading the body where the platform allows. */
export function transportWithTimeout(ms: number): Transport {
  return isFallbackTransport() ? fetchWithAbortTimeout(secondFetch, ms) : timedRequest(ms);
}

/** Gives up when no reply began within `ms`. */
export function fetchWithAbortTimeout(fetch: Transport, ms: number): Transport {
  return async (url, options) => {
    const clock = new AbortController();
    const alarm = setTimeout(() => clock.abort(), ms);
    try {
      return await fetch(url, { ...options, signal: clock.signal });
    } catch (error) {
      throw clock.signal.aborted ? timeoutError() : error;
    } finally {
      clearTimeout(alarm);
    }
  };
}

export function responseLike(
  status: number,
  header: (name: string) => string | null,
  body: string,
): ResponseLike {
  return {
    status,
    ok: status >= 200 && status <= 299,
    headers: { get: header },
    json: async () => JSON.parse(body) as unknown,
  };
}

function timedRequest(ms: number): Transport {
  return (url, { method = 'GET', headers = {}, body }) =>
    new Promise((resolve, reject) => {
      const request = new XMLHttpRequest();
      request.open(method, url);
      request.timeout = ms;
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      request.addEventListener('load', () =>
        resolve(
          responseLike(
            request.status,
            (name) => request.getResponseHeader(name),
            request.responseText,
          ),
        ),
      );
      request.addEventListener('error', () => reject(new Error('Network request failed')));
      request.addEventListener('timeout', () => reject(timeoutError()));
      request.send(body ?? null);
    });
}

function timeoutError(): Error {
  const error = new Error('timeout');
  error.name = REQUEST_TIMEOUT;
  return error;
}
