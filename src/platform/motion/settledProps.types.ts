/** The animation engine's timer that writes the last values of finished animations back into React. */
export type SettledPropsCollector = {
  registerInterval(): void;
  unregisterInterval(): void;
  intervalId: unknown;
};

/** Anything but a collector where the engine has no such timer. */
export type FindSettledPropsCollector = () => unknown;
