/*
 * Checks the label helpers, together with the preview, search, colour and summary helpers, mostly
 * through tables of cases. Times are set against one fixed evening, so results do not depend on
 * the day of the run. The locale is shared state: it is set to English once, and a test that
 * changes it has to set it back.
 */
import { plainPreview } from '@/conversation/plainPreview';
import { setLocale } from '@/i18n/locale';
import { splitAtMatches } from '../home/history/search';
import { assignmentColor } from '../kit/assignmentLook';
import { aDialog, anAssignment } from '../testing/records';
import { ringOrder } from './assignmentLabels';
import { backtestRate } from './backtest';
import { changeOutcome } from './changeOutcome';
import { groupDialogs } from './dialogLabels';
import { pausedLabel, untilLabel } from './pause';
import { summaryPoints } from './summaryPoints';

/**
 * Months count from 0, so 2 is March. So late in the evening, 9:00 the next day is under ten hours
 * away and yet another calendar day, which catches grouping by elapsed hours.
 */
const now = new Date(2026, 2, 10, 23, 30);
const march = (day: number, hour = 9) => new Date(2026, 2, day, hour).toISOString();

beforeAll(() => setLocale('en'));

// A link keeps its text, a widget and a table's rule line disappear, and underscores inside a word
// stay.
test.each([
  ['# Sales\n**Up** in [Abay](https://x.example) {{widget:1}}', 'Sales Up in Abay'],
  ['| a | b |\n|---|:---:|\n| 1 | 2 |', 'a b 1 2'],
  ['1. _точно_ snake_case', 'точно snake_case'],
])('the preview of %j', (markdown, line) => expect(plainPreview(markdown)).toBe(line));

// March 3 is seven days back and March 2 is eight, the two sides of the week's limit.
test.each([
  [10, 'today'],
  [9, 'yesterday'],
  [3, 'week'],
  [2, 'earlier'],
])('a dialog of March %i is in %s', (day, key) => {
  expect(groupDialogs([aDialog('x', { last_message_at: march(day) })], now)).toMatchObject([
    { key },
  ]);
});

// Several cases sit right on a limit: 45 in 30 days is 1.5 a day, 21 in 30 is 0.7, and 4 in 28 is
// one a week. The first case shows 0 days read as 1.
test.each([
  [0, 0, 'Not a single trigger in 1 day'],
  [30, 45, 'About 2 times a day'],
  [30, 21, 'About once a day'],
  [28, 4, 'About 1 time a week'],
  [30, 1, 'About 1 time a month'],
])('%i days with %i triggers', (days, would_fire, text) =>
  expect(backtestRate({ days, would_fire })).toBe(text),
);

// The short form names only the hour for 9:00 the next morning, but only the day for 15:00.
test.each([
  [march(11), true, 'until 09:00'],
  [march(11), false, 'until tomorrow, 09:00'],
  [march(11, 15), true, 'until tomorrow'],
  [march(17), true, 'until Mar 17'],
])('a pause until %s, short: %s', (end, short, text) =>
  expect(untilLabel(end, now, short)).toBe(text),
);

// Turkish puts the end before the verb, so the word for tomorrow opens the sentence and needs the
// capital.
test('a pause begins with a capital also where its end comes first', () => {
  const assignment = anAssignment('a', { status: 'paused', paused_until: march(11) });
  setLocale('tr');
  expect(pausedLabel(assignment, now)).toBe('Yarın 09:00 saatine kadar duraklatıldı');
  setLocale('en');
});

// `rank` tests only whether the reason is truthy, and a space is, so the blank reason has to be
// cleared while `anAssignment` builds the record. The broken one is paused as well and still comes
// first.
test('rings that need attention come first; a blank reason is no breakage', () => {
  const rings = ringOrder([
    anAssignment('running', { running: true }),
    anAssignment('paused', { status: 'paused', unread: 2 }),
    anAssignment('idle', { broken_reason: ' ' }),
    anAssignment('broken', { status: 'paused', broken_reason: 'no data' }),
    anAssignment('unread', { unread: true }),
  ]);
  expect(rings.map(({ id }) => id)).toEqual(['broken', 'unread', 'running', 'idle', 'paused']);
});

// Each case asks about change 'c'. In the third, 'd' is pending but its card shows 'c', so 'c' is
// pending; in the fourth, 'c' is found through the merged ids of 'd'.
test.each([
  [{ pending_change: { id: 'c' } }, 'pending'],
  [{ pending_change: { id: 'c', card_at: null } }, 'merged'],
  [{ pending_change: { id: 'd', card_at: { change_id: 'c' } } }, 'pending'],
  [{ change_log: [{ id: 'd', outcome: 'kept', merged_ids: ['c'] }] }, 'kept'],
  [{ applied_change_ids: ['c'] }, 'applied'],
  [{}, 'replaced'],
])('a change in %j is %s', (fields, outcome) =>
  expect(changeOutcome(anAssignment('a', fields), 'c').outcome).toBe(outcome),
);

// The hash of this id is 88988021860 before wrapping and 3088675940 after it. Modulo 6 these give
// 4, amber, and 2, teal, and a signed 32-bit result would be negative and match no colour.
test('the fallback colour wraps at 32 bits', () => {
  expect(assignmentColor({ id: 'abcdefg', color: '' })).toBe('teal');
});

// 'İ' becomes two code units in lower case, so positions found in a lowered copy would be off by
// one. Matches stand at the odd places of the result, with an empty string between two that touch.
test('matches keep their place after a Turkish capital İ', () => {
  expect(splitAtMatches('İzmir Abab', ' ab ')).toEqual(['İzmir ', 'Ab', '', 'ab', '']);
});

// A bullet needs a space after it, which is why "-5 %" keeps its minus.
test('a summary’s points are its lines without bullets, and no empty ones', () => {
  expect(summaryPoints('- Daily\n- \n2) At 9:00\n\n-5 % is no bullet')).toEqual([
    'Daily',
    'At 9:00',
    '-5 % is no bullet',
  ]);
});
