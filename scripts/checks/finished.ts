/** How many test files Jest has finished, by its output so far. It names failed ones again at the end. */
export function finishedFiles(output: string): number {
  return new Set(output.match(/^(PASS|FAIL) .+$/gm)).size;
}

/** The same for Playwright's tests, as "3 of 12 tests". It prints a retry as a further one. */
export function finishedTests(output: string): string {
  const total = /^Running (\d+) tests?/m.exec(output)?.[1] ?? '?';
  const finished = output.match(/^ +\S +\d+ \[(?!.*\(retry #)/gm) ?? [];
  return `${finished.length} of ${total} tests`;
}
