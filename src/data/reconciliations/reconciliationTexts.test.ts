/*
 * Pins the English texts for the period, the scope and the result of a run.
 */
import {
  formatPeriodRange,
  reconciliationResult,
  reconciliationScope,
} from './reconciliationTexts';

// The order of day and month depends on the locale, so it is fixed here.
jest.mock('@/i18n/locale', () => ({ getLocale: () => 'en' }));

test.each([
  ['2024-03-05', '2024-03-05', 'Mar 5'],
  ['2024-03-03', '2024-02-28', 'Feb 28 – Mar 3'],
  ['2023-03-05', '2023-03-09', 'Mar 5–9, 2023'],
  ['2023-12-30', '2024-01-02', 'Dec 30, 2023 – Jan 2, 2024'],
  ['2024-02-30', '2024-03-03', null],
])('%s to %s', (from, to, text) => {
  // Months count from zero, so "now" is 1 June 2024 and 2024 is the year that goes unmentioned.
  expect(formatPeriodRange(from, to, new Date(2024, 5, 1))).toBe(text);
});

test('a scope names each data set once', () => {
  // ' A' and 'A' become one and the empty name is dropped. Of the four left, three are shown and
  // one is counted.
  expect(reconciliationScope({ kind: 'full', streams: [' A', 'A', 'B', '', 'C', 'D'] })).toBe(
    'Whole source history · Data sets: A, B, C +1',
  );
});

test.each([
  ['ok', 2, 'Days corrected: 2'],
  ['ok', 0, 'No discrepancies found'],
  ['partial', 0, 'Checked: 7 days'],
])('a run that is %s with %i days corrected', (status, days_corrected, text) => {
  expect(
    reconciliationResult({
      status,
      days_corrected,
      days_checked: 7,
      kind: '',
      finished_at: '',
      streams: [],
    }),
  ).toBe(text);
});
