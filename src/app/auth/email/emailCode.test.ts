import { ApiError } from '../../../api/errors';
import { buildSettings } from '../../../platform/version/buildSettings';
import { checkCode, cooldownSecondsOf } from './emailCode';

test.each([
  ['seconds begun count whole', 'AUTH_CODE_COOLDOWN', { retry_in_seconds: 12.2 }, 13],
  ['a text', 'AUTH_CODE_COOLDOWN', { retry_in_seconds: '12' }, 0],
  ['a moment gone by', 'AUTH_CODE_COOLDOWN', { retry_in_seconds: -3 }, 0],
  ['nothing said', 'AUTH_CODE_COOLDOWN', undefined, 0],
  ['another refusal', 'NETWORK', { retry_in_seconds: 12 }, 0],
])('the wait for the next code: %s', (_, code, data, seconds) => {
  expect(cooldownSecondsOf(new ApiError(code, '', data))).toBe(seconds);
});

test.each([
  ['the right code', '246810', '246810', { hasOrgs: true }],
  ['another one', '246810', '123456', 'wrong'],
  ['any, in a build that names none', '', '', 'wrong'],
])('the offline demo takes %s', async (_, offlineCode, typed, verdict) => {
  jest.replaceProperty(buildSettings, 'offlineCode', offlineCode);
  expect(await checkCode('me@cafe.example', typed)).toEqual(verdict);
});
