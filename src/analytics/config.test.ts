/*
 * Checks when analytics are enabled and which service environment is derived from the API address.
 */
import { resolveAnalyticsConfig } from './config';

const settings = { posthogKey: 'key', posthogHost: '', posthogDev: '', posthogDisabled: '' };

test.each([
  ['a release', false, {}, true],
  ['no key', false, { posthogKey: '' }, false],
  ['turned off', false, { posthogDisabled: '1' }, false],
  ['a development run', true, {}, false],
  ['a development run that asks for it', true, { posthogDev: '1' }, true],
])('%s', (_, dev, changed, enabled) => {
  // Each row overrides just the settings it names, on top of a base that has a key and no switches
  // set.
  const config = resolveAnalyticsConfig({ dev, settings: { ...settings, ...changed }, apiUrl: '' });
  expect(config.enabled).toBe(enabled);
});

test('the service that events are about', () => {
  const about = (apiUrl: string) => resolveAnalyticsConfig({ dev: false, settings, apiUrl }).apiEnv;
  // The first address contains both `.stage.` and `apiv3.`, and stage has to win.
  expect(['https://apiv3.stage.test', 'https://apiv3.test', ''].map(about)).toEqual([
    'stage',
    'prod',
    'unknown',
  ]);
});
