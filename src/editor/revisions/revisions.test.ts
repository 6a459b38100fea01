/*
 * Checks the two loaders against fake service calls. The first test follows the paging around a
 * separately fetched revision; the second settles requests by hand to see how many run and what
 * stopping does.
 */
import type { DashboardRevision, RevisionComparison } from '@/api/dashboards/dashboardRevisions';
import { widgets } from '@/api/dashboards/widgets';
import { createComparisons } from './comparisons';
import { createRevisionHistory } from './revisionHistory';

/**
 * Number 35 is the current one, and ids follow the numbers, as in r35.
 */
const revision = (number: number): DashboardRevision => ({
  id: `r${number}`,
  number,
  source: 'ai',
  summary: '',
  created_at: '',
  is_current: number === 35,
  changes: [],
});

test('a revision older than the first page is opened by itself and later listed once, in order', async () => {
  const all = Array.from({ length: 35 }, (_, index) => revision(35 - index));
  jest.spyOn(widgets, 'dashboardRevision').mockResolvedValue(revision(3));
  jest
    .spyOn(widgets, 'dashboardRevisions')
    .mockImplementation(async (_, __, { before_number = Infinity, limit } = {}) =>
      all.filter(({ number }) => number < before_number).slice(0, limit),
    );
  const history = createRevisionHistory('o', 'd', () => {});
  // The first page holds 35 to 6, which is full, so r3 has to come from the single request and
  // more pages are expected.
  await history.load('r3');
  expect(history.state.get()).toMatchObject({ selected: { id: 'r3' }, more: 'available' });
  // Asks for numbers below 6 and gets 5 to 1. Five is less than a page, hence 'none', and r3 must
  // not appear twice.
  await history.loadMore();
  expect(history.state.get()).toMatchObject({ revisions: all, more: 'none' });
});

test('comparisons load three at a time, in order, and stop with their view', async () => {
  const fail = new Map<string, () => void>();
  const fetch = jest.fn(
    (id: string) => new Promise<RevisionComparison>((_, reject) => fail.set(id, reject)),
  );
  const { start, retry, states } = createComparisons(['a', 'b', 'c', 'd', 'e'], fetch);
  const stop = start();
  // Ignored, because a is still loading; otherwise it would be listed twice among the calls.
  void retry('a');
  // The failure of b frees its worker, which goes on to d.
  fail.get('b')?.();
  // A timer fires after the pending promise callbacks, so the freed worker has moved on by then.
  await new Promise((resolve) => setTimeout(resolve));
  stop();
  // This comes after the stop, so a keeps its loading state and e is never requested.
  fail.get('a')?.();
  await new Promise((resolve) => setTimeout(resolve));
  expect(fetch.mock.calls.flat()).toEqual(['a', 'b', 'c', 'd']);
  expect(states.get()).toMatchObject({ a: { status: 'loading' }, b: { status: 'error' } });
});
