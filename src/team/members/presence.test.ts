/*
 * Checks the text that presenceOf gives for a fixed moment, 00:30 on 5 January 2026 in local time.
 * Being just after midnight and early in the year, that moment lets short offsets cross into
 * yesterday and longer ones into last year.
 */
import { setLocale } from '@/i18n/locale';
import { presenceOf } from './presence';

const now = new Date(2026, 0, 5, 0, 30);
/**
 * Negative minutes give a time in the future: ago(-120) is 02:30.
 */
const ago = (minutes: number) => ({
  last_seen_at: new Date(now.getTime() - minutes * 60_000).toISOString(),
});
const DAY = 24 * 60;

beforeAll(() => setLocale('en'));

test.each([
  ['no presence fields', {}, undefined],
  ['an unreadable time', { last_seen_at: 'soon' }, undefined],
  ['never signed in', { last_seen_at: null, activity_known: true }, 'hasn’t signed in yet'],
  ['not tracked', { last_seen_at: null }, 'no data'],
  ['the flag over an old time', { online: true, ...ago(DAY) }, 'online'],
  ['a clock that is ahead', ago(-120), 'online'],
  ['minutes across midnight', ago(58), '60 min ago'],
  ['over an hour, before midnight', ago(70), 'yesterday at 23:20'],
  ['six days', ago(6 * DAY), '6 days ago'],
  ['last year', ago(16 * DAY), 'Dec 20, 2025'],
  ['thirty days', ago(30 * DAY), 'not seen for a long time'],
])('%s', (_, member, text) => {
  // A null presence reads as undefined here, which is what the first two cases expect.
  expect(presenceOf(member, now)?.text).toBe(text);
});
