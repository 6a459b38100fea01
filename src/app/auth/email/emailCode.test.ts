/*
 * Runs checkCode on its offline path with different configured codes and compares the verdicts: an
 * accepted code gives hasOrgs, any other gives "wrong". The address plays no part there.
 */
import { buildSettings } from '@/platform/version/buildSettings';
import { checkCode } from './emailCode';

test.each([
  ['the right code', '246810', '246810', { hasOrgs: true }],
  ['another one', '246810', '123456', 'wrong'],
  ['any six digits where the build names none', '', '123456', { hasOrgs: true }],
  ['nothing else there', '', '', 'wrong'],
])('the offline demo’s code: %s', async (_, offlineCode, typed, verdict) => {
  jest.replaceProperty(buildSettings, 'offlineCode', offlineCode);
  expect(await checkCode('me@cafe.example', typed)).toEqual(verdict);
});
