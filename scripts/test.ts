import { readFile, rm } from 'node:fs/promises';
import path from 'node:path';
import { provideChromium } from './chromium.ts';
import { buildGenerated } from './generated.ts';
import { run, type Outcome, type Settings } from './run.ts';

/** Checks everything: types, lint, format, unit tests, both bundles and the client in a browser. */

type Step = { name: string; work: () => Promise<Outcome> };

const failed: string[] = [];

async function report({ name, work }: Step): Promise<boolean> {
  const { ok, output, seconds } = await work();
  console.log(`${ok ? '✓' : '✗'} ${name} (${seconds.toFixed(1)} s)`);
  if (!ok) {
    failed.push(name);
    console.log(output);
  }
  return ok;
}

const types = (name: string, project: string): Step => ({
  name: `types: ${name}`,
  work: () => run('tsc', ['-p', project, '--pretty', 'false']),
});

const bundle = (name: string, project: string, platform: string, env: Settings = {}): Step => ({
  name: `bundle: ${name}`,
  work: () =>
    run(
      'expo',
      ['export', '-p', platform, '--output-dir', path.resolve('build', name), project],
      env,
    ),
});

/** The client as the end-to-end tests open it: from the same host as its service. */
const ON_LOCAL_SERVICE = {
  EXPO_PUBLIC_API_BASE: '/api/v1',
  EXPO_PUBLIC_TELEGRAM_PREFIX: 'http://127.0.0.1:',
};

const unitResults = 'build/unit.json';
const browserResults = 'build/browser.json';

await rm(unitResults, { force: true });
await rm(browserResults, { force: true });

await buildGenerated();

const quick = await Promise.all(
  [
    types('Android', 'tsconfig.json'),
    types('web', 'tsconfig.web.json'),
    types('web pages', 'src/web/tsconfig.json'),
    types('tools', 'tsconfig.tools.json'),
    types('gallery', 'gallery/tsconfig.json'),
    { name: 'lint', work: () => run('oxlint', []) },
    { name: 'format', work: () => run('oxfmt', ['--check']) },
  ].map(report),
);

const built = await Promise.all([
  report({
    name: 'unit tests',
    work: () => run('jest', ['--json', `--outputFile=${unitResults}`, '--maxWorkers=50%']),
  }),
  report(bundle('web', '.', 'web', ON_LOCAL_SERVICE)),
  report(bundle('android', '.', 'android')),
  report(bundle('gallery', 'gallery', 'web')),
]);

if (built[1] && built[3]) {
  const chromium = await provideChromium();
  await report({
    name: 'the client in a browser',
    work: () =>
      run('playwright', ['test'], {
        PELMORA_CHROMIUM: chromium,
        PLAYWRIGHT_JSON_OUTPUT_FILE: browserResults,
      }),
  });
}

const counts = await Promise.all([countUnit(), countBrowser()]);
const checks = quick.length + built.length;
const checksFailed = [...quick, ...built].filter((ok) => !ok).length;
const passed = counts.reduce((sum, { passed: count }) => sum + count, checks - checksFailed);
const wrong = counts.reduce((sum, { failed: count }) => sum + count, checksFailed);

if (failed.length > 0) console.log(`\nFailed: ${failed.join(', ')}`);
console.log(`\n${passed} passed, ${Math.max(wrong, failed.length)} failed`);
process.exitCode = failed.length > 0 ? 1 : 0;

async function countUnit() {
  const results = await readJson<{ numPassedTests: number; numFailedTests: number }>(unitResults);
  return { passed: results?.numPassedTests ?? 0, failed: results?.numFailedTests ?? 0 };
}

async function countBrowser() {
  type Results = { stats: { expected: number; flaky: number; unexpected: number } };
  const stats = (await readJson<Results>(browserResults))?.stats;
  return { passed: (stats?.expected ?? 0) + (stats?.flaky ?? 0), failed: stats?.unexpected ?? 0 };
}

async function readJson<T>(file: string): Promise<T | null> {
  return readFile(file, 'utf8').then(
    (text) => JSON.parse(text) as T,
    () => null,
  );
}
