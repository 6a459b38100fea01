type Props = Record<string, string | number | boolean | null>;

/** What we ask of the analytics service's own client. */
export type AnalyticsClient = {
  capture(event: string, props: Props, options: { timestamp: Date }): void;
  screen(name: string, props: Props, options: { timestamp: Date }): Promise<void>;
  identify(userId: string, props: Props): void;
  /** Properties of all later events. */
  register(props: Props): Promise<void>;
  /** Forgets who the user is, and every registered property with it. */
  reset(): void;
  captureException(error: unknown, props: Props): void;
  /** Something that later exception reports tell as having happened before. */
  addExceptionStep(message: string, props?: Props): void;
};

/** Fetches the client's code and starts it; rejects where either fails. */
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
