/** Reanimated's timer that syncs the final values of finished animations back into React. */
export type SettledPropsCollector = {
  registerInterval(): void;
  unregisterInterval(): void;
  intervalId: unknown;
};

/** Returns something else if this Reanimated version has no such timer. */
export type FindSettledPropsCollector = () => unknown;
