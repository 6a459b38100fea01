/*
 * Checks the wording of source problems and of time labels, with the locale mocked to English so
 * that the expected strings are fixed.
 */
import type { SourceProblem } from '@/api/data/connection';
import { t } from '@/i18n/translate';
import { problemText } from './problems';
import { formatEtaDuration, formatScheduledAt } from './times';

jest.mock('@/i18n/locale', () => ({ getLocale: () => 'en' }));

// The casts bring in values that the types forbid. A right with a numeric code must be dropped,
// which leaves one right and the singular sentence, and a name that is an object must leave the
// bare code.
test.each<[SourceProblem, RegExp]>([
  [{ kind: 'auth' }, /^iiko no longer accepts/],
  [{ kind: 'config', code: 'REVIEWS_YANDEX_CONFIG_INVALID' }, /^The organization link/],
  [{ kind: 'permission', missing_rights: [] }, /does not grant enough rights/],
  [
    {
      kind: 'permission',
      login: 'api',
      missing_rights: [{ code: 'R', name: 'Reports' }, { code: 7 as never }],
    },
    /^Login: api\n\n.*a permission:\n• Reports \(R\)\n\nGrant it in iiko\./,
  ],
  [{ kind: 'permission', missing_rights: [{ code: 'R', name: {} as never }] }, /:\n• R\n/],
])('explains %j', (problem, text) => {
  expect(problemText(problem, 'iiko', t)).toMatch(text);
});

test.each([
  ['2026-03-05T00:05', 'Today, 00:05'],
  ['2026-03-04T23:59', 'Yesterday, 23:59'],
  ['2026-03-06T09:00', 'Tomorrow, 09:00'],
  ['2025-12-31T18:00', 'Dec 31, 2025, 18:00'],
  ['soon', null],
])('%s reads %s', (time, label) => {
  // Months count from zero, so this is noon on 5 March 2026. It is local time, like the inputs,
  // which carry no zone.
  expect(formatScheduledAt(time, new Date(2026, 2, 5, 12))).toBe(label);
});

test('a remaining time moves to the next unit as it rounds up', () => {
  // 1409 / 60 is 23.48 and stays at 23 h, while 1410 / 60 is 23.5, rounds to 24 and moves on to
  // days.
  expect([0, 59.4, 59.5, 1409, 1410].map(formatEtaDuration)).toEqual([
    '1 min',
    '59 min',
    '1 h',
    '23 h',
    '1 d',
  ]);
});
