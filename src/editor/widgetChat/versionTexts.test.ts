/*
 * Checks the rounding of work durations at the unit borders and the caption of a reply without a
 * usable time.
 */
import { t } from '@/i18n/translate';
import { responseMetadata, workDuration } from './versionTexts';

// 59,500 ms rounds to 60 seconds, hence one minute.
test.each([
  [0, 'editor.durationSeconds', { n: 1 }],
  [1500, 'editor.durationSeconds', { n: 2 }],
  [59_500, 'editor.durationMinutes', { n: 1 }],
  [3_570_000, 'editor.durationHoursMinutes', { hours: 1, minutes: 0 }],
  [5_400_000, 'editor.durationHoursMinutes', { hours: 1, minutes: 30 }],
] as const)('%i ms of work', (ms, key, params) => {
  expect(workDuration(ms)).toBe(t(key, params));
});

test('a reply without a readable time has no caption', () => {
  expect(responseMetadata('soon', 1000)).toBe('');
});
