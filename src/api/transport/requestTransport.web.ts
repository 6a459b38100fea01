import { standardFetch } from '@/platform/network/httpClients';
import type { TransportWithTimeout } from './requestTransport.types';
import { fetchWithAbortTimeout, xhrTransport } from './transports';

const uncachedFetch: typeof standardFetch = (url, options) =>
  standardFetch(url, { ...options, cache: 'no-store' });

/** Only `fetch` can pass the cache by, and only `XMLHttpRequest` tells how far an upload is. */
export const transportWithTimeout: TransportWithTimeout = (ms) => (url, options) =>
  (options.body === undefined ? fetchWithAbortTimeout(uncachedFetch, ms) : xhrTransport(ms))(
    url,
    options,
  );
