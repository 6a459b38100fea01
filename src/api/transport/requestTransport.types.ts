import type { Transport } from './transports';

/**
 * A transport that gives up once the connection has been silent for `ms`. It keeps replies out of the device's HTTP
 * cache, where they would outlive a sign-out.
 */
export type TransportWithTimeout = (ms: number) => Transport;
