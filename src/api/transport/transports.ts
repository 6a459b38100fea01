import { listenForSilence } from './silence';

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

type Reply = Pick<Response, 'status' | 'headers' | 'text' | 'body'>;
type Fetch = (url: string, options: RequestOptions) => Promise<Reply>;

/** Sends one HTTP request; rejects when there is no response. */
export type Transport = (url: string, options: RequestOptions) => Promise<ResponseLike>;

/** The name of the error that a transport rejects with when its time ran out. */
export const REQUEST_TIMEOUT = 'RequestTimeout';

/** Gives up when neither a reply nor the next part of its body arrives within `ms`. */
export function fetchWithAbortTimeout(fetch: Fetch, ms: number): Transport {
  return async (url, options) => {
    const clock = new AbortController();
    const silence = listenForSilence(ms, () => clock.abort());
    try {
      const reply = await fetch(url, { ...options, signal: clock.signal });
      const body = await readText(reply, silence.heard);
      return responseLike(reply.status, (name) => reply.headers.get(name), body);
    } catch (error) {
      throw clock.signal.aborted ? timeoutError() : error;
    } finally {
      silence.stop();
    }
  };
}

async function readText(reply: Reply, heard: () => void): Promise<string> {
  heard();
  // React Native's own client has no streams.
  const reader = reply.body?.getReader();
  if (!reader) return reply.text();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return text + decoder.decode();
    heard();
    text += decoder.decode(value, { stream: true });
  }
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

/** Does the same, and hears an upload too. React Native's `fetch` tells of neither. */
export function xhrTransport(ms: number): Transport {
  return (url, { method = 'GET', headers = {}, body }) =>
    new Promise((resolve, reject) => {
      const request = new XMLHttpRequest();
      const silence = listenForSilence(ms, () => {
        request.abort();
        reject(timeoutError());
      });
      const settle = (finish: () => void) => () => {
        silence.stop();
        finish();
      };
      request.open(method, url);
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      request.addEventListener('progress', silence.heard);
      if (body !== undefined) request.upload.addEventListener('progress', silence.heard);
      request.addEventListener(
        'load',
        settle(() => {
          // Asked for one that another host's reply doesn't expose, a browser would log an error.
          const headers = request.getAllResponseHeaders();
          const header = (name: string) =>
            new RegExp(`^${name}: *(.*)$`, 'im').exec(headers)?.[1] ?? null;
          resolve(responseLike(request.status, header, request.responseText));
        }),
      );
      const fail = settle(() => reject(new Error('Network request failed')));
      request.addEventListener('error', fail);
      // On Android this replaces `error` when the system itself gives the connection up.
      request.addEventListener('timeout', fail);
      request.send(body ?? null);
    });
}

function timeoutError(): Error {
  const error = new Error('timeout');
  error.name = REQUEST_TIMEOUT;
  return error;
}
