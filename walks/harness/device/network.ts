/*
 * Replaces the sandbox's network globals with versions that end in `host.fetch`, outside the
 * sandbox, and keep limits of the phone's clients. `Request` wraps `nativeFetch` in the events of
 * `XMLHttpRequest`, while `expoFetch` goes to the host directly. `installNetwork` must run before
 * the app sends anything.
 */
import { host } from '../host';

type Form = typeof FormData;

/** The phone's HTTP clients over Node's, with React Native's `FormData` as Expo patches it. */
export function installNetwork() {
  const NativeForm = jest.requireActual<{ default: Form }>(
    'react-native/Libraries/Network/FormData',
  ).default;
  jest.requireActual('expo/src/winter/FormData').installFormDataPatch(NativeForm);
  Object.assign(globalThis, { FormData: NativeForm, XMLHttpRequest: Request, fetch: nativeFetch });
}

async function nativeFetch(url: string, options?: RequestInit) {
  if (options?.body instanceof FormData) {
    throw new Error("React Native's client can't send an expo-file-system File: use apiForm.");
  }
  // Its replies are no streams.
  return Object.defineProperty(await host.fetch(String(url), options), 'body', {
    value: undefined,
  });
}

/** `expo/fetch`, with its own encoding of forms. */
export async function expoFetch(url: string, options: RequestInit = {}) {
  if (!(options.body instanceof FormData)) return host.fetch(String(url), options);
  const { convertFormDataAsync } = jest.requireActual('expo/src/winter/fetch/convertFormData');
  const { body, boundary } = await convertFormDataAsync(options.body);
  // The body is already encoded, so the header must name the boundary that separates its parts. It
  // comes after the spread to win over a caller's `Content-Type`.
  const headers = {
    ...options.headers,
    'Content-Type': `multipart/form-data; boundary=${boundary}`,
  };
  return host.fetch(String(url), { ...options, headers, body });
}

/** As much of `XMLHttpRequest` as the app uses. */
class Request extends EventTarget {
  readonly upload = new EventTarget();
  status = 0;
  responseText = '';
  private target = { method: 'GET', url: '' };
  private headers: Record<string, string> = {};
  private reply: Response | undefined;
  private readonly controller = new AbortController();

  open(method: string, url: string) {
    this.target = { method, url };
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }

  getAllResponseHeaders() {
    // Before a reply this gives an empty string.
    const headers = [...(this.reply?.headers ?? [])];
    return headers.map(([name, value]) => `${name}: ${value}\r\n`).join('');
  }

  abort() {
    this.controller.abort();
  }

  /**
   * Ends in one event, dispatched after the fields are set so that listeners can read them. A 404
   * is still `load`; `error` means that the request or the reading of its body failed, and `abort`
   * that the signal had fired by then.
   */
  async send(body: BodyInit | null) {
    const { method, url } = this.target;
    const { signal } = this.controller;
    let outcome = 'load';
    try {
      this.reply = await nativeFetch(url, { method, headers: this.headers, body, signal });
      this.responseText = await this.reply.text();
      // Set after the whole body is read: a reply that breaks off leaves a new request's status at
      // 0.
      this.status = this.reply.status;
    } catch {
      outcome = signal.aborted ? 'abort' : 'error';
    }
    this.dispatchEvent(new Event(outcome));
  }
}
