import { secondFetch } from '@/platform/network/httpClients';
import { isFallbackTransport } from './fallbackTransport';
import type { TransportWithTimeout } from './requestTransport.types';
import { fetchWithAbortTimeout, xhrTransport, type RequestOptions } from './transports';

/** 10 KB/s. */
const SLOWEST_UPLOAD_BYTES_PER_MS = 10;

export const transportWithTimeout: TransportWithTimeout = (ms) => (url, options) => {
  const { body } = options;
  const request = { ...options, headers: { ...options.headers, 'Cache-Control': 'no-store' } };
  if (!(body instanceof FormData || isFallbackTransport())) return xhrTransport(ms)(url, request);
  // Only the second client can send files. It doesn't tell how far a body is, so each gets the time that it may need.
  const uploadMs = sizeOf(body) / SLOWEST_UPLOAD_BYTES_PER_MS;
  return fetchWithAbortTimeout(secondFetch, ms + uploadMs)(url, request);
};

function sizeOf(body: RequestOptions['body'] = ''): number {
  if (typeof body === 'string') return body.length;
  let bytes = 0;
  body.forEach((part) => {
    bytes += typeof part === 'string' ? part.length : part.size;
  });
  return bytes;
}
