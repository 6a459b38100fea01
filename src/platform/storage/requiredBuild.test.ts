/*
 * Checks when a required build blocks the installed one, and when a change of that restarts the
 * app. `rememberRequiredBuild` returns true if blocking has begun or ended, and
 * `syncRequiredBuild` then reloads once no unload guard is held, or after an hour.
 */
import { guardUnload } from '../system/unloadGuard';
import { updates } from '../version/updates';
import {
  needsNativeUpdate,
  readRequiredBuild,
  rememberRequiredBuild,
  syncRequiredBuild,
} from './requiredBuild';
import { secureStore } from './secureStore';

jest.mock('expo-application', () => ({ nativeBuildVersion: '13' }));

const need = (android: number, ios = 0) => ({ android, ios, android_url: null });

test.each([
  ['an older build', need(14), '13', true],
  ['the required build', need(14), '14', false],
  ['a development run', need(14), 'dev', false],
  ['a demand on the other system', need(0, 80), '13', false],
  ['no demand', null, '13', false],
])('%s', (_, required, installed, blocked) => {
  expect(needsNativeUpdate(required, 'android', installed)).toBe(blocked);
});

test('a demand is announced once, and once more when it is dropped', () => {
  const tell = (sent: unknown) => rememberRequiredBuild(sent, 'android', '13');
  expect([tell({ android: 14 }), tell({ android: 14 })]).toEqual([true, false]);
  expect(readRequiredBuild()).toEqual({ android: 14, ios: null, android_url: null });
  // For Android, `null` and a demand on iOS alone both come out as no demand, so the second call
  // changes nothing.
  expect([tell(null), tell({ ios: 80 })]).toEqual([true, false]);
  expect(readRequiredBuild()).toBeNull();
});

test.each([
  ['once nothing typed would be lost', (release: () => void) => release(), 1_000],
  ['over a form that was forgotten', () => {}, 3_600_000],
])('a raised requirement restarts the app %s', (_, leave, afterMs) => {
  jest.useFakeTimers();
  // The first case leaves its demand of 1000 stored; without this, the second would see no change
  // and never restart.
  rememberRequiredBuild(null);
  const reload = jest.spyOn(updates, 'reload').mockReset().mockResolvedValue();
  const release = guardUnload();
  syncRequiredBuild({ android: 1_000 });
  // A recording has ended, and its text is to be sent.
  release();
  // Taken right after the first release: the restart must not slip in between the two.
  const releaseText = guardUnload();
  jest.advanceTimersByTime(60_000);
  expect(reload).not.toHaveBeenCalled();
  leave(releaseText);
  jest.advanceTimersByTime(afterMs);
  expect(reload).toHaveBeenCalledTimes(1);
  // The second case still holds its guard here, and it would last into later tests.
  releaseText();
  jest.useRealTimers();
});

test('a stored text that is no record counts as none', () => {
  // `7` is valid JSON, so it is the check for an object that refuses it.
  secureStore.writeForStart('pelmora.requiredBuild', '7');
  expect(readRequiredBuild()).toBeNull();
});
