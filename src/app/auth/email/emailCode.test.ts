import { buildSettings } from '../../../platform/version/buildSettings';
import { checkCode } from './emailCode';

test.each([
  ['the right code', '246810', '246810', { hasOrgs: true }],
  ['another one', '246810', '123456', 'wrong'],
  ['any, in a build that names none', '', '', 'wrong'],
])('the offline demo takes %s', async (_, offlineCode, typed, verdict) => {
  jest.replaceProperty(buildSettings, 'offlineCode', offlineCode);
  expect(await checkCode('me@cafe.example', typed)).toEqual(verdict);
});
