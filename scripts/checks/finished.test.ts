/*
 * Feeds sample output of both test runners to the counters that show progress.
 */
import { finishedFiles, finishedTests } from './finished.ts';

test('a test file that failed counts once', () => {
  const output = `PASS client src/lib/roles.test.ts
FAIL service service/service.test.ts (5.1 s)
  ● signs in
Summary of all failing tests
FAIL service service/service.test.ts (5.1 s)
`;
  // Three lines start with PASS or FAIL, but the two for the failed file are identical and count
  // as one.
  expect(finishedFiles(output)).toBe(2);
});

test('a browser test that is tried again counts once', () => {
  const output = `
Running 12 tests using 2 workers

  ✓   2 [features] › e2e/team.spec.ts:58:1 › a late link joins the list (16.2s)
  ✘   1 [features] › e2e/team.spec.ts:23:1 › a guest joins by a link (35.0s)
  ✓   3 [features] › e2e/team.spec.ts:23:1 › a guest joins by a link (retry #1) (13.3s)
  -   4 [ky] › e2e/screens/team.spec.ts:3:1 › team
  1) [features] › e2e/team.spec.ts:23:1 › a guest joins by a link
`;
  // Of the four result lines the retry is left out, while the one marked "-" counts.
  expect(finishedTests(output)).toBe('3 of 12 tests');
});
