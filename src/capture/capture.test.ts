/*
 * Covers the pure parts of the capture apps: exact matching of mode names, parsing of the time
 * parameter, and the cuts between the film's scenes.
 */
import { parseTime } from './captureClock';
import { selectCaptureMode } from './captureMode';
import { fullDemoFrame } from './fullDemoTimeline';

test.each([
  ['site-showcase', 'site-showcase'],
  ['Full', 'app'],
  [' full', 'app'],
  [undefined, 'app'],
])('the capture value %j starts %s', (value, mode) => {
  expect(selectCaptureMode(value)).toBe(mode);
});

test.each([
  ['12000', 12_000],
  ['soon', 0],
  ['Infinity', 0],
  [null, undefined],
])('the time parameter %j', (parameter, time) => {
  expect(parseTime(parameter)).toBe(time);
});

// A scene's end belongs to the next scene: 27 369 is still widget, 27 369 − 12 980 = 14 389, and
// 27 370 is chat at 0. Times outside the film are clamped, so 60 000 becomes 51 170, which is chat
// at 23 800.
test.each([
  [-5, 'orbit', 0],
  [8719, 'orbit', 8719],
  [8720, 'overview', 0],
  [12_980, 'widget', 0],
  [27_369, 'widget', 14_389],
  [27_370, 'chat', 0],
  [60_000, 'chat', 23_800],
])('at %i ms the film shows %s at %i', (filmMs, step, timeMs) => {
  expect(fullDemoFrame(filmMs)).toEqual({ step, timeMs });
});
