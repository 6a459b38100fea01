import path from 'node:path';
import { LAYERS } from '../layers';
import { launch } from './harness/app';
import { page } from './harness/device/webView';
import { eventually, see } from './harness/screen';
import { press } from './harness/user';

/**
 * In a walk, as on Android, a module is evaluated when it is first used. Packages are left out, because the test
 * set-up loads some of its own.
 */

const SOURCES = path.join(__dirname, '..', 'src');
const FIRST_DASHBOARD = 'lib platform i18n analytics api session ui dashboards widgets app';
const FEATURES = [
  ...LAYERS.filter((layer) => !FIRST_DASHBOARD.split(' ').includes(layer)),
  'widgets/library',
  'widgets/share',
  'widgets/variants',
];

/** The stores, intents and hosts through which the shell opens a feature. */
const SHELL_NEEDS = [
  'onboarding/attempt',
  'onboarding/draft',
  'release/ota/OtaUpdateProvider',
  'release/ota/otaStatus',
  'release/ota/otaUpdater',
  'release/whatsNew/WhatsNewHost',
  'release/whatsNew/whatsNew',
  'reports/reportPresentationOptions',
];

/** What the home screen shows of features that are closed: the agents' badge and the editor's running jobs. */
const WATCHERS = /^(agent\/(AgentUnreadWatcher|stores\/assignments)|editor\/activeJobs\/)/;

function evaluated(): string[] {
  return Object.keys(require.cache).map((file) =>
    path
      .relative(SOURCES, file)
      .replaceAll(path.sep, '/')
      .replace(/\.tsx?$/, ''),
  );
}

function evaluatedFeatureCode(): string[] {
  return evaluated()
    .filter((module) => FEATURES.some((feature) => module.startsWith(`${feature}/`)))
    .filter((module) => !SHELL_NEEDS.includes(module) && !WATCHERS.test(module));
}

test('the first dashboard and its idle preloads evaluate no other feature', async () => {
  await launch();
  await page('Revenue');
  await eventually(() =>
    expect(evaluated()).toEqual(
      expect.arrayContaining([
        'agent/AgentUnreadWatcher',
        'editor/activeJobs/ChangeJobsWatcher',
        'widgets/detail/WidgetDetailHost',
      ]),
    ),
  );
  expect(evaluatedFeatureCode()).toEqual([]);
});

test.each([
  { tab: 'AI Chat', shows: 'History', evaluates: ['chat', 'composer', 'conversation'] },
  // The reports' viewer and editor wait for a tap on a row.
  {
    tab: 'Pulse',
    shows: 'Last 7 days',
    evaluates: ['composer/files/privateDownload', 'looks', 'pulse', 'reports/deckEditor'],
  },
])('the $tab tab evaluates only $evaluates', async ({ tab, shows, evaluates }) => {
  const before = evaluatedFeatureCode();
  await press({ role: 'tab', name: new RegExp(tab) });
  await see(shows);
  const added = evaluatedFeatureCode().filter((module) => !before.includes(module));
  const partOf = (module: string) =>
    evaluates.find((part) => module === part || module.startsWith(`${part}/`)) ?? module;
  expect(new Set(added.map(partOf))).toEqual(new Set(evaluates));
});
