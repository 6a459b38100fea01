/*
 * Tests the logic behind sharing without rendering anything: periods turned into dates and back,
 * custom expiries moved to a valid hour, records turned into links, and the links store when
 * replies come late, fail or overlap. The API client and the save toasts are replaced by module
 * mocks, while the store tests spy on `dashboardShares` to decide what each call returns and when.
 * The locale is fixed to English first, because labels are compared as text.
 */
import { api } from '@/api/client';
import {
  dashboardShares,
  type PublicLinkDetail,
  type PublicLinkRecord,
} from '@/api/dashboards/dashboardShares';
import { setLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { currentOrgId } from '@/session/orgs/orgStores';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { nextValidExpiry } from './customExpiry';
import { canCreate, linkRequest, newLinkForm } from './linkForm';
import { labelForSelection, periodLine, pickRangeDay, selectionFromDates } from './linkPeriod';
import { linkExpiry, toPublicLink } from './publicLink';
import { createPublicLinks } from './publicLinks';

jest.mock('@/api/client');
jest.mock('@/ui/feedback/saveFeedback');

beforeAll(() => setLocale('en'));
// Puts the `dashboardShares` spies back, so that replies queued in one test don't reach the next.
afterEach(() => jest.restoreAllMocks());

/**
 * A one-day link without an end: `expires_at` is left out, which `toPublicLink` turns into null.
 */
const record = (id: string): PublicLinkRecord => ({
  id,
  url: `https://x.example/${id}`,
  period_type: 'day',
  date_start: '2024-01-05',
  date_end: '2024-01-05',
  created_at: '2024-01-05T10:00:00Z',
  created_by: 'Ann',
  expiry_type: 'forever',
  views: 0,
});
/**
 * A page of visits for link `a`. The empty times parse to NaN, which does no harm here because the
 * tests compare ids, flags and devices. The cursor is present exactly when more pages are
 * promised.
 */
const detail = (visitIds: string[], more: boolean): PublicLinkDetail => ({
  ...record('a'),
  visits: visitIds.map((id) => ({ id, visited_at: '' })),
  visits_total: 3,
  visits_has_more: more,
  visits_next_cursor: more ? 'next' : null,
});
/**
 * Day keys count months from 0, so `2024-0-5` is January 5.
 */
const FORM = newLinkForm({ period: 'day', dayKey: '2024-0-5' }, '');

// The cases sit on edges: December 31, 2024 is a Tuesday, so its week runs from Monday, December
// 30 into the next year, and month 1 is February, with 29 days in 2024.
test.each<[PeriodSelection, string, string, string]>([
  [{ period: 'day', dayKey: '2024-0-5' }, '2024-01-05', '2024-01-05', 'January 5, 2024'],
  [
    { period: 'week', anyDayKeyInWeek: '2024-11-31' },
    '2024-12-30',
    '2025-01-05',
    'Dec 30, 2024 – Jan 5, 2025',
  ],
  [{ period: 'month', year: 2024, month: 1 }, '2024-02-01', '2024-02-29', 'February 2024'],
])('%j is sent as its first and last day, and read back', (selection, start, end, label) => {
  expect(linkRequest({ ...FORM, selection })).toMatchObject({
    date_start: start,
    date_end: end,
    custom_expires_at: null,
  });
  // Labels are compared and not selections, since a week may be keyed by any of its days.
  expect(labelForSelection(selectionFromDates(selection.period, start, end))).toBe(label);
});

test.each(['day', 'week', 'month', 'custom'] as const)(
  'a %s link whose dates can’t be read stays in the list, to be withdrawn',
  async (period) => {
    // The reply has no dates at all and passes through the real `list`, so a record dropped on the
    // way would leave `link` undefined and fail the check below.
    jest.mocked(api).mockResolvedValue([{ id: 'a', url: 'https://x', period_type: period }]);
    const [link] = (await dashboardShares.list('o', 'd')).map((one) => toPublicLink(one));
    expect(link && periodLine(link.selection)).toBe(t(`period.${period}`));
  },
);

// Picking January 20 over a complete range starts anew with both ends on that day. January 9 then
// comes before it, so it becomes the start and the 20th stays as the end.
test('the first pick starts a range, the second completes it in either order', () => {
  const started = pickRangeDay(
    { period: 'custom', startKey: '2024-0-1', endKey: '2024-0-7' },
    '2024-0-20',
  );
  expect(started).toMatchObject({ startKey: '2024-0-20', endKey: '2024-0-20' });
  expect(pickRangeDay(started, '2024-0-9')).toMatchObject({
    startKey: '2024-0-9',
    endKey: '2024-0-20',
  });
});

// The expiry stands at 18:00 on March 1. At 17:00 it is kept; at 18:00 sharp it counts as passed
// and moves to 23:00; at 23:00 it moves to 18:00 the next day.
test.each([
  ['still ahead', 17, { day: '2025-2-1', hour: 18 }],
  ['this very moment', 18, { day: '2025-2-1', hour: 23 }],
  ['past the last hour', 23, { day: '2025-2-2', hour: 18 }],
])('an expiry today at 18:00 that is %s', (_, hour, valid) => {
  const now = new Date(2025, 2, 1, hour);
  const custom = { day: '2025-2-1', hour: 18 };
  expect(nextValidExpiry(custom, now)).toEqual(valid);
  expect(canCreate({ ...FORM, expiry: 'custom', custom }, now)).toBe(hour < 18);
});

// Neither record has an `expires_at`, so `linkExpiry` falls back to words: the duration's own text
// for a week, a general one for a custom date.
test('an expiry without a moment still has words', () => {
  const texts = (['week', 'custom'] as const).map((expiry_type) =>
    linkExpiry(toPublicLink({ ...record('a'), expiry_type })),
  );
  expect(texts).toEqual(['Active for 7 days', 'Custom date']);
});

// Lower case is accepted, so `kz` gives a flag. `KAZ` has three letters and null becomes an empty
// string, so both fail the two-letter check and give the globe.
test("a visit shows its country's flag, or a globe", () => {
  const visits = ['kz', 'KAZ', null].map((country_code) => ({
    id: 'v',
    country_code,
    browser: 'Chrome',
    visited_at: '',
  }));
  const link = toPublicLink(record('a'), { ...detail([], false), visits });
  expect(link.visits.map(({ flag, device }) => flag + device)).toEqual([
    '🇰🇿Chrome',
    '🌐Chrome',
    '🌐Chrome',
  ]);
});

test('a link created while the list loads neither hides the others nor is lost to the older reply', async () => {
  // The first list reply is held back by hand; the reload that the create sets off gets the second
  // reply, with both links.
  const early = Promise.withResolvers<PublicLinkRecord[]>();
  jest
    .spyOn(dashboardShares, 'list')
    .mockReturnValueOnce(early.promise)
    .mockResolvedValue([record('new'), record('old')]);
  const create = jest.spyOn(dashboardShares, 'create').mockResolvedValue(record('new'));
  const links = createPublicLinks('org', 'dash');
  const loading = links.load();
  // The second create starts while the first is under way, so it returns null and sends nothing,
  // which the call count at the end confirms.
  await Promise.all([links.create(linkRequest(FORM)), links.create(linkRequest(FORM))]);
  // This older reply lacks the new link. It arrives after the reload has begun, so it has to be
  // ignored.
  early.resolve([record('old')]);
  await loading;
  expect(links.store.get().links.map(({ id }) => id)).toEqual(['new', 'old']);
  expect(create).toHaveBeenCalledTimes(1);
});

test.each([
  ['is announced', 'org', 1],
  ['is not announced in the next organisation', 'next', 0],
])('a new link %s', async (_, nowIn, announced) => {
  // Links created in earlier tests may have been announced too, and their calls must not be
  // counted here.
  jest.mocked(notifySaved).mockClear();
  currentOrgId.set('org');
  jest.spyOn(dashboardShares, 'list').mockResolvedValue([]);
  jest.spyOn(dashboardShares, 'create').mockResolvedValue(record('new'));
  const creating = createPublicLinks('org', 'dash').create(linkRequest(FORM));
  // The store was made in `org` and its create is still waiting, so the switch falls between the
  // request and its reply.
  currentOrgId.set(nowIn);
  await creating;
  expect(notifySaved).toHaveBeenCalledTimes(announced);
});

test('a failed page of visits keeps those held, and its retry repeats none', async () => {
  jest.spyOn(dashboardShares, 'list').mockResolvedValue([record('a')]);
  jest
    .spyOn(dashboardShares, 'detail')
    .mockResolvedValueOnce(detail(['1', '2'], true))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(detail(['2', '3'], false));
  const links = createPublicLinks('org', 'dash');
  await links.load();
  const seen = [];
  for (const more of [false, true, true]) {
    // The link is read from the store again in each round, because `loadVisits` takes the cursor
    // and the held visits from the object it is given.
    await links.loadVisits(links.store.get().links[0]!, more);
    const state = links.store.get();
    seen.push(`${state.visits} ${state.links[0]?.visits.map(({ id }) => id)}`);
  }
  // The failed second page leaves 1 and 2 in place. The retry brings 2 and 3, and visit 2 is
  // dropped as already held.
  expect(seen).toEqual(['idle 1,2', 'paginationError 1,2', 'idle 1,2,3']);
});
