import { fetch as secondClient } from 'expo/fetch';

type Fetch = (url: string, options?: RequestInit) => Promise<Response>;

/** The platform's own HTTP client. Looked up on each call, so that it is the one in force at that moment. */
export const standardFetch: Fetch = (url, options) => globalThis.fetch(url, options);

/** A client with its own connections: it may get through where the first one fails. */
export const secondFetch = secondClient as unknown as Fetch;
