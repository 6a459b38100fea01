/*
 * Checks how an error becomes whole seconds to wait, with 0 wherever it gives no usable number.
 */
import { ApiError } from '../errors';
import { cooldownSecondsOf } from './mailedCode';

// 12.2 must give 13: rounded down, the wait would end 0.2 seconds early.
test.each([
  ['seconds begun count whole', 'AUTH_CODE_COOLDOWN', { retry_in_seconds: 12.2 }, 13],
  ['a text', 'AUTH_CODE_COOLDOWN', { retry_in_seconds: '12' }, 0],
  ['a moment gone by', 'AUTH_CODE_COOLDOWN', { retry_in_seconds: -3 }, 0],
  ['nothing said', 'AUTH_CODE_COOLDOWN', undefined, 0],
  ['another refusal', 'NETWORK', { retry_in_seconds: 12 }, 0],
])('the wait for the next code: %s', (_, code, data, seconds) => {
  expect(cooldownSecondsOf(new ApiError(code, '', data))).toBe(seconds);
});
