import { secondFetch } from '@/platform/network/httpClients';
import { isFallbackTransport } from './fallbackTransport';
import type { TransportWithTimeout } from './requestTransport.types';
import { fetchWithAbortTimeout, xhrTransport } from './transports';

/** 10 KB/s. */
const SLOWEST_UPLOAD_BYTES_PER_MS = 10;

export const transportWithTimeout: TransportWithTimeout = (ms) => (url, options) => {
  const { body } = options;
  const request = { ...options, headers: { ...options.headers, 'Cache-Control': 'no-store' } };
  // Only the second client can send files. It doesn't tell how far they are, so they get the time that they may need.
  if (body instanceof FormData) {
    const uploadMs = sizeOf(body) / SLOWEST_UPLOAD_BYTES_PER_MS;
    return fetchWithAbortTimeout(secondFetch, ms + uploadMs)(url, request);
  }
  const send = isFallbackTransport() ? fetchWithAbortTimeout(secondFetch, ms) : xhrTransport(ms);
  return send(url, request);
};

function sizeOf(form: FormData): number {
  let bytes = 0;
  form.forEach((part) => {
    bytes += typeof part === 'string' ? part.length : part.size;
  });
  return bytes;
}
