import { allTestFiles, inArea, mainAreas } from './checks/areas.ts';
import { exportBuild, openedBuilds } from './checks/builds.ts';
import { finishedFiles, finishedTests } from './checks/finished.ts';
import { advance, begin, end } from './checks/progress.ts';
import { clearResults, JEST_REPORT, PLAYWRIGHT_REPORT, readResults } from './checks/results.ts';
import { provideChromium } from './chromium.ts';
import { buildGenerated } from './generated.ts';
import { provideOtherEngines } from './otherEngines.ts';
import { run, type Outcome } from './run.ts';

/**
 * Checks everything: types, lint, format, unit tests, every build and the client in a browser.
 * With areas (`npm test -- widgets session`) only their tests run, and only what those need is built.
 */

const areas = process.argv.slice(2);
const allFiles = allTestFiles();
const unknown = areas.find((area) => !allFiles.some((file) => inArea(file, area)));
if (unknown !== undefined) {
  console.error(`No test folder or file is named after "${unknown}".`);
  console.error(`Some areas: ${mainAreas(allFiles).join(', ')}`);
  process.exit(1);
}

const everything = areas.length === 0;
const files = everything
  ? allFiles
  : allFiles.filter((file) => areas.some((area) => inArea(file, area)));
const browserFiles = files.filter((file) => file.endsWith('.spec.ts'));
const unitFiles = files.filter((file) => !browserFiles.includes(file));
const needsBrowser = browserFiles.length > 0;

const passedSteps: string[] = [];
const failedSteps: string[] = [];

async function step(name: string, work: Promise<Outcome>): Promise<boolean> {
  begin(name);
  const { ok, output, seconds } = await work;
  end(name, `${ok ? '✓' : '✗'} ${name} (${seconds.toFixed(1)} s)${ok ? '' : `\n${output}`}`);
  (ok ? passedSteps : failedSteps).push(name);
  return ok;
}

const checkTypes = (name: string, project: string) =>
  step(`types: ${name}`, run('tsc', ['-p', project, '--pretty', 'false']));

function runUnitTests() {
  const name = 'unit tests';
  const args = ['--json', `--outputFile=${JEST_REPORT}`, '--maxWorkers=50%'];
  // Without areas the runners find every test themselves.
  if (!everything) args.push('--runTestsByPath', ...unitFiles);
  const showFinished = (output: string) =>
    advance(name, `${finishedFiles(output)} of ${unitFiles.length} files`);
  return step(name, run('jest', args, {}, showFinished));
}

function runBrowserTests() {
  const name = 'the client in a browser';
  const args = ['test', ...(everything ? [] : browserFiles)];
  const env = { PLAYWRIGHT_JSON_OUTPUT_FILE: PLAYWRIGHT_REPORT };
  const showFinished = (output: string) => advance(name, finishedTests(output));
  return step(name, run('playwright', args, env, showFinished));
}

/** One after another: each finds most of its modules in the cache that the one before has filled. */
async function exportAll(names: string[]): Promise<boolean> {
  let ok = true;
  for (const name of names) ok = (await step(`bundle: ${name}`, exportBuild(name))) && ok;
  return ok;
}

const missingBrowsers: string[] = [];
// First, because without a browser everything else would be for nothing.
if (needsBrowser) {
  await provideChromium();
  // For what the lightest doesn't have, such as a back button. Without it those tests are skipped.
  await provideChromium('full').catch(() =>
    missingBrowsers.push("a whole Chromium (Debian's chromium)"),
  );
}
if (browserFiles.some((file) => inArea(file, 'engines')))
  missingBrowsers.push(...(await provideOtherEngines()));
await clearResults();
await buildGenerated();

await Promise.all([
  checkTypes('Android', 'tsconfig.json'),
  checkTypes('web', 'tsconfig.web.json'),
  checkTypes('web pages', 'src/web/tsconfig.json'),
  checkTypes('tools', 'tsconfig.tools.json'),
  checkTypes('gallery', 'gallery/tsconfig.json'),
  step('worklets', run('node', ['scripts/worklets/check.ts'])),
  step('lint', run('oxlint', [])),
  step('format', run('oxfmt', ['--check'])),
]);

const [webBuilt] = await Promise.all([
  needsBrowser && exportAll(openedBuilds(browserFiles)),
  everything && exportAll(['android']),
  unitFiles.length > 0 && runUnitTests(),
]);

if (webBuilt) await runBrowserTests();

const { passed, failed, flaky } = await readResults();
if (flaky.length > 0) console.log(['\nPassed only on retry:', ...flaky].join('\n  '));
if (missingBrowsers.length > 0) console.log(`\nNot tested in ${missingBrowsers.join(' or ')}`);
if (failedSteps.length > 0) console.log(`\nFailed: ${failedSteps.join(', ')}`);
console.log(
  `\n${passed + passedSteps.length} passed, ${Math.max(failed, failedSteps.length)} failed`,
);
process.exitCode = failedSteps.length > 0 ? 1 : 0;
