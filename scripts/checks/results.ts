/*
 * Sums up the JSON reports of Jest and Playwright as passed, failed and flaky. Call clearResults
 * before the runners start, or readResults may pick up a report from an earlier run.
 */
import { readFile, rm } from 'node:fs/promises';

export const JEST_REPORT = 'build/unit.json';
export const PLAYWRIGHT_REPORT = 'build/browser.json';

type JestReport = { numPassedTests: number; numFailedTests: number };

type Suite = {
  specs: { title: string; file: string; line: number; tests: { status: string }[] }[];
  suites?: Suite[];
};

type PlaywrightReport = {
  stats: { expected: number; flaky: number; unexpected: number };
  suites: Suite[];
};

export async function clearResults() {
  await Promise.all([JEST_REPORT, PLAYWRIGHT_REPORT].map((file) => rm(file, { force: true })));
}

/** The totals of both runners, and the browser tests that passed only on retry (Jest never retries). */
export async function readResults() {
  const unit = await readJson<JestReport>(JEST_REPORT);
  const browser = await readJson<PlaywrightReport>(PLAYWRIGHT_REPORT);
  // A runner without a report adds 0 to the totals. A flaky test counts as passed.
  const { expected = 0, flaky = 0, unexpected = 0 } = browser?.stats ?? {};
  return {
    passed: (unit?.numPassedTests ?? 0) + expected + flaky,
    failed: (unit?.numFailedTests ?? 0) + unexpected,
    flaky: browser?.suites.flatMap(flakyTests) ?? [],
  };
}

function flakyTests({ specs, suites = [] }: Suite): string[] {
  // Suites nest to any depth, so a suite's own specs come first and then those of its inner
  // suites.
  return specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title }) => `e2e/${file}:${line} ${title}`)
    .concat(suites.flatMap(flakyTests));
}

function readJson<T>(file: string): Promise<T | null> {
  // Only a failed read gives null: an error from JSON.parse still rejects, as the second handler
  // doesn't cover the first.
  return readFile(file, 'utf8').then(
    (text) => JSON.parse(text) as T,
    () => null,
  );
}
