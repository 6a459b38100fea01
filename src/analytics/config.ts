/*
 * Turns the build's settings and the API address into the analytics configuration.
 * `loadAnalyticsConfig` supplies the real values, while `resolveAnalyticsConfig` works from its
 * arguments alone, so tests can try combinations.
 */
import { API_BASE } from '@/platform/network/service';
import { buildSettings } from '@/platform/version/buildSettings';

type AnalyticsSettings = Pick<
  typeof buildSettings,
  'posthogKey' | 'posthogHost' | 'posthogDev' | 'posthogDisabled'
>;

export function loadAnalyticsConfig(apiUrl = API_BASE) {
  return resolveAnalyticsConfig({ dev: __DEV__, settings: buildSettings, apiUrl });
}

export function resolveAnalyticsConfig({
  dev,
  settings,
  apiUrl,
}: {
  dev: boolean;
  settings: AnalyticsSettings;
  apiUrl: string;
}) {
  const { posthogKey: key, posthogHost, posthogDev, posthogDisabled } = settings;
  return {
    enabled: key !== '' && posthogDisabled !== '1' && (!dev || posthogDev === '1'),
    key,
    /** Empty for the SDK's default host. */
    host: posthogHost.replace(/\/+$/, ''),
    environment: dev ? 'dev' : 'prod',
    apiEnv: apiEnvironment(apiUrl),
  };
}

function apiEnvironment(url: string): 'stage' | 'prod' | 'unknown' {
  if (url.includes('.stage.') || url.includes('//stage.')) return 'stage';
  return url.includes('apiv3.') ? 'prod' : 'unknown';
}
