/*
 * Checks how days are filed into sections and how the store keeps loaded runs in step with the
 * journal. The store tests replace the two API calls with queued answers, so the order of the
 * calls decides which answer each one gets. Several answers are failures or arrive late, to
 * exercise reloads that overlap or break off.
 */
import { waitFor } from '@testing-library/react-native';
import { agent } from '@/api/agent/agent';
import { readJournal, readRun, type JournalDayPage } from '@/api/agent/run';
import { dateFromIso } from '@/lib/calendar/dayKey';
import { journalSections } from './journalSections';
import { createJournalStore, hasOutdatedRuns, runsOf } from './journalStore';

const TODAY = '2026-03-31';
/**
 * `total` stays 1 unless overridden, so a day with `sent: 0` stands for one run that has not
 * ended.
 */
const day = (date: string, counts = {}) => ({
  date,
  total: 1,
  sent: 1,
  skipped: 0,
  failed: 0,
  ...counts,
});
/**
 * The ids restart at "0" on each page, so two pages share ids. The 55 runs expected in the last
 * test thus include repeated ids.
 */
const page = (count: number, status = 'sent', next_cursor: string | null = null) => ({
  runs: Array.from({ length: count }, (_, n) => readRun({ id: String(n), status })),
  next_cursor,
});

afterEach(() => jest.restoreAllMocks());

test('files days by age, counting from the newest one when the device’s clock lags', () => {
  // Listed out of order between the 24th and the 29th, so the result cannot simply mirror the
  // input.
  const days = [
    day('2026-03-01'),
    day('2026-03-24', { failed: 1 }),
    day('2026-03-28'),
    day('2026-03-25'),
    day('2026-03-29'),
    day(TODAY),
  ];
  // The month index 2 is March, so the device believes it is the 30th, a day before the newest
  // entry. With `today` null, ages count from the 31st, which makes the 29th 2 days old and not 1.
  const filed = (filter: 'all' | 'problems') =>
    journalSections({ days, today: null, keep_days: 14 }, filter, new Date(2026, 2, 30)).map(
      (one) => [one.key, one.kind === 'day' ? one.age : one.totals.total],
    );
  // The sums are cumulative. The last 7 days reach back to the 25th and hold 4 runs; the 24th
  // makes 5 within 30 days; March 1 is the 31st day back and makes 6.
  expect(filed('all')).toEqual([
    [TODAY, 0],
    ['2026-03-29', 2],
    // Each sum is that of its title, with the days listed above it.
    ['last-7', 4],
    ['last-30', 5],
    ['last-31', 6],
  ]);
  // The same sum whatever is listed below it.
  expect(filed('problems')).toEqual([['last-30', 5]]);
});

test('an unreadable date hides no other day', () => {
  // Both the date and `today` are unreadable here, so the remaining day has to serve as the newest
  // one, with age 0.
  const journal = readJournal({ days: [{ date: 'soon' }, { date: TODAY }], today: 'now' });
  expect(journalSections(journal, 'all', dateFromIso(TODAY))).toMatchObject([
    { key: TODAY, age: 0 },
  ]);
});

test('a run that ends while its day is loading does not stay "running"', async () => {
  // Held open by hand so that a second refresh can finish while the day's first request is still
  // waiting.
  const slow = Promise.withResolvers<JournalDayPage>();
  const journalWith = (sent: number) => ({
    days: [day(TODAY, { sent })],
    today: TODAY,
    keep_days: 90,
  });
  jest
    .spyOn(agent.assignments, 'journal')
    .mockResolvedValueOnce(journalWith(0))
    .mockResolvedValue(journalWith(1));
  jest
    .spyOn(agent.assignments, 'journalDay')
    .mockReturnValueOnce(slow.promise)
    .mockResolvedValue(page(1));
  const store = createJournalStore('org', 'a');
  await store.refresh();
  const loading = store.loadDay(TODAY, 'all');
  // This refresh reports the run as sent before the slow page arrives with "running", so that page
  // is already out of date.
  await store.refresh();
  slow.resolve(page(1, 'running'));
  await loading;
  // Checked right after `loading` with no further wait: the promise of the first load must also
  // cover the repeat request.
  expect(runsOf(store.state.get(), TODAY, 'all').pages).toMatchObject([[{ status: 'sent' }]]);
});

test('a day whose reload failed is loaded again, although its counts are final', async () => {
  const journal = { days: [day(TODAY, { sent: 1 })], today: TODAY, keep_days: 90 };
  jest.spyOn(agent.assignments, 'journal').mockResolvedValue(journal);
  jest
    .spyOn(agent.assignments, 'journalDay')
    .mockResolvedValueOnce(page(1, 'running'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(page(1));
  const store = createJournalStore('org', 'a');
  await store.refresh();
  await store.loadDay(TODAY, 'all');
  // The forced reload takes the queued "offline" answer. The run is still stored as running while
  // the journal already counts it as sent, which is what makes it outdated.
  await store.loadDay(TODAY, 'all', true);
  expect(hasOutdatedRuns(store.state.get())).toBe(true);

  await store.refresh();
  // `refresh` may resolve before the day it reloads has arrived, hence the polling assertion.
  await waitFor(() => expect(hasOutdatedRuns(store.state.get())).toBe(false));
  expect(runsOf(store.state.get(), TODAY, 'all').pages).toMatchObject([[{ status: 'sent' }]]);
});

test('a reload asks for as many runs as are shown, and keeps them when it fails', async () => {
  const request = jest
    .spyOn(agent.assignments, 'journalDay')
    .mockResolvedValueOnce(page(5, 'sent', 'c'))
    .mockResolvedValueOnce(page(50))
    .mockRejectedValue(new Error('offline'));
  const store = createJournalStore('org', 'a');
  await store.loadDay(TODAY, 'problems');
  // The day is already loaded, so this call must add no request; the list below has three entries
  // for four calls.
  await store.loadDay(TODAY, 'problems');
  await store.loadMore(TODAY, 'problems');
  await store.loadDay(TODAY, 'problems', true);
  const only = 'problems';
  // The fourth argument holds the options. The forced reload starts from the top, without a
  // cursor, and asks for 50 while 55 runs are held.
  expect(request.mock.calls.map((call) => call[3])).toEqual([
    { limit: 5, only },
    { limit: 50, cursor: 'c', only },
    { limit: 50, only },
  ]);
  const { pages, failed } = runsOf(store.state.get(), TODAY, 'problems');
  // The failed reload leaves the 5 and 50 runs in place and does not mark the day as failed.
  expect([pages.flat().length, failed]).toEqual([55, false]);
});
