type Props = Record<string, string | number | boolean | null>;

/** The part of the analytics SDK that we use. */
export type AnalyticsClient = {
  capture(event: string, props: Props, options: { timestamp: Date }): void;
  screen(name: string, props: Props, options: { timestamp: Date }): Promise<void>;
  identify(userId: string, props: Props): void;
  /** Properties of all later events. */
  register(props: Props): Promise<void>;
  /** Clears the identity and all registered properties. */
  reset(): void;
  captureException(error: unknown, props: Props): void;
  /** Adds a breadcrumb to later exception reports. */
  addExceptionStep(message: string, props?: Props): void;
};

/** Loads and starts the SDK; rejects if either fails. */
export async function startAnalyticsClient(key: string, host: string): Promise<AnalyticsClient> {
  const { PostHog } = await import('posthog-react-native');
  return new PostHog(key, {
    host: host || undefined,
    // It would report the link that opened the client, and an invitation's link lets anyone in.
    captureAppLifecycleEvents: false,
    disableRemoteFeatureFlags: true,
    preloadFeatureFlags: false,
    disableSurveys: true,
  });
}
