/**
 * How long a connection may stay silent, counted from the last byte that moved. Short for what can be asked again:
 * reads, and changes that do the same when done twice.
 */
export const SILENCE_LIMIT_MS = 20_000;

/**
 * For what acts only once, carries a file, or has the service ask another system or the AI. A late reply is worth more
 * there than an early failure, after which nobody knows what has happened.
 */
export const SLOW_OPERATION_MS = 90_000;
