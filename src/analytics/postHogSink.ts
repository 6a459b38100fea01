/*
 * Creates the process's analytics sink on first use, from the build's configuration and release
 * details. Callers get a lazy sink at once, and it queues their events until the delayed SDK start
 * has finished.
 */
import { startAnalyticsClient } from '@/platform/system/analyticsClient';
import { APP_RELEASE } from '@/platform/version/appRelease';
import { loadAnalyticsConfig } from './config';
import type { AnalyticsSink } from './createAnalytics';
import { createLazySink } from './lazySink';
import { settledSyncState } from './settledProps';

/** Deferred, so that the SDK doesn't compete with the first screen. */
const START_DELAY_MS = 2_000;

/**
 * Undefined means not created yet, while null means that analytics are off; keeping them apart
 * stops the configuration from being read again on each call.
 */
let sink: AnalyticsSink | null | undefined;

/** The one sink of this process; null when analytics are off. */
export function getPostHogSink(): AnalyticsSink | null {
  if (sink === undefined) sink = createSink();
  return sink;
}

function createSink(): AnalyticsSink | null {
  const { enabled, key, host, environment, apiEnv } = loadAnalyticsConfig();
  if (!enabled) return null;
  const { nativeVersion, nativeBuild, runtimeVersion, updateId, source, channel } = APP_RELEASE;
  const client = new Promise((resolve) => setTimeout(resolve, START_DELAY_MS)).then(() =>
    startAnalyticsClient(key, host),
  );
  // These values are fixed at the first call of `getPostHogSink`, so the animation timer has to be
  // turned off before then for `settled_sync` to show it.
  return createLazySink(client, {
    app_version: nativeVersion,
    app_build: nativeBuild,
    ...(runtimeVersion && { runtime_version: runtimeVersion }),
    update_id: updateId?.slice(0, 8) ?? null,
    update_source: source,
    ...(channel && { update_channel: channel }),
    code_env: environment,
    api_env: apiEnv,
    settled_sync: settledSyncState(),
  });
}
