/*
 * Checks which text an error code leads to, by exact entry or by its ending.
 */
import { ApiError } from '@/api/errors';
import { t } from '@/i18n/translate';
import { settingsErrorText } from './settingsErrorText';

// A null key expects no text: one code is listed as null despite its ending, the other matches no
// rule.
test.each([
  ['IIKO_AUTH_FAILED', 'mng.set.errAuth'],
  ['REVIEWS_2GIS_AUTH_FAILED', null],
  ['IIKO_PERMISSION_DENIED', 'mng.set.errRightsUnknown'],
  ['QONAQ_UNAVAILABLE', 'mng.set.errUnavailable'],
  ['IIKO_SERVER_NOT_FOUND', 'mng.set.errServer'],
  ['NETWORK', null],
] as const)('%s', (code, key) => {
  expect(settingsErrorText(new ApiError(code, ''), 'iiko', t)).toBe(
    key && t(key, { name: 'iiko' }),
  );
});

test('missing rights are named', () => {
  const error = new ApiError('IIKO_PERMISSION_DENIED', '', { missing_rights: [{ code: 'B_RPT' }] });
  // The line breaks on both sides show that the right stands on a line of its own.
  expect(settingsErrorText(error, 'iiko', t)).toContain('\n• B_RPT\n');
});
