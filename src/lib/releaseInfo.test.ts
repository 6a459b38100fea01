/*
 * Checks which source is reported for each state of the running code, and what stands in for
 * missing or invalid values.
 */
import { buildAppReleaseInfo, formatUpdateCreatedAt, shortUpdateId } from './releaseInfo';

const embedded = { updatesEnabled: true, emergency: false, embedded: true };

test.each([
  [{ ...embedded, updatesEnabled: false }, 'development'],
  [{ ...embedded, emergency: true }, 'emergency'],
  [embedded, 'embedded'],
  [{ ...embedded, embedded: false }, 'ota'],
])('the source of %j is %s', (code, source) => {
  expect(buildAppReleaseInfo(code).source).toBe(source);
});

test('what the system does not tell has a neutral value', () => {
  // This date is an invalid `Date` object, not a missing one, and must still end as null instead
  // of throwing.
  const info = buildAppReleaseInfo({ ...embedded, createdAt: new Date('never') });
  expect(info).toMatchObject({ nativeVersion: '0.0.0', nativeBuild: 'dev', updateCreatedAt: null });
  expect([shortUpdateId(undefined), formatUpdateCreatedAt('soon')]).toEqual(['—', null]);
  // Built from local parts, so the expected text holds in any time zone; month 2 is March.
  const noon = new Date(2026, 2, 5, 12, 4).toISOString();
  expect(formatUpdateCreatedAt(noon)).toBe('05.03.26 12:04');
});
