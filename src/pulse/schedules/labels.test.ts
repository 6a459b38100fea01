/*
 * Checks the list text of the three known cadences at 09:05. The locale is set first because the
 * expected strings are English.
 */
import { setLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { DEFAULT_REPORT } from './automation';
import { cadenceText } from './labels';

test.each([
  ['daily', 'Daily · 09:05'],
  ['weekly', 'Monday · 09:05'],
  ['monthly', 'Day 1 · 09:05'],
] as const)('a %s schedule reads "%s" in its list', (cadence, text) => {
  setLocale('en');
  const report = { ...DEFAULT_REPORT, cadence, time: '09:05' };
  expect(cadenceText(t, { kind: 'scheduled_report', report })).toBe(text);
});
