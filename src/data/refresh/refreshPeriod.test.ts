/*
 * Checks the period rules around a fixed day and source limits, with cases that sit right on each
 * boundary.
 */
import {
  NO_RANGE,
  periodEstimateMinutes,
  presetPeriod,
  validateRefreshPeriod,
  withPickedDay,
} from './refreshPeriod';

/**
 * Months count from 0, so this is 3 March 2024, late in the evening to catch a day that slips when
 * local time is read as UTC.
 */
const today = new Date(2024, 2, 3, 23, 30);
const limits = { earliest: '2024-02-01', maxDays: 10 };

// 23 February to 3 March is 7 + 3 = 10 days in a leap year, exactly the maximum; one day earlier
// makes 11.
test.each([
  ['2024-02-23', '2024-03-03', null],
  ['2024-02-22', '2024-03-03', 'tooLong'],
  ['2024-01-31', '2024-02-02', 'tooEarly'],
  ['2024-03-01', '2024-03-04', 'future'],
  ['2024-03-02', '2024-03-01', 'order'],
  ['2024-03-02', null, 'incomplete'],
])('%s to %s: %s', (from, to, fault) => {
  expect(validateRefreshPeriod({ from, to }, limits, today)).toBe(fault);
});

test('a preset is cut at the first day of the source, and left out when too long', () => {
  expect(presetPeriod(7, today, limits)).toEqual({ from: '2024-02-26', to: '2024-03-03' });
  expect(presetPeriod(7, today, { ...limits, earliest: '2024-03-01' })?.from).toBe('2024-03-01');
  expect(presetPeriod(30, today, limits)).toBeNull();
  expect(periodEstimateMinutes({ from: '2024-02-26', to: '2024-03-03' }, 300)).toBe(35);
});

test('two taps make a range in either order, and a third starts anew', () => {
  // Day keys count months from 0 as well: '2024-2-1' is 1 March.
  const range = ['2024-2-1', '2024-1-28'].reduce(withPickedDay, NO_RANGE);
  expect(range).toEqual({ from: '2024-02-28', to: '2024-03-01' });
  expect(withPickedDay(range, '2024-2-2')).toEqual({ from: '2024-03-02', to: null });
});
