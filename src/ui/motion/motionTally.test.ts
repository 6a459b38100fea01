/*
 * Checks the tally that a series of frame times adds up to.
 */
import { countFrame, EMPTY_TALLY } from './motionTally';

// A 50 ms gap rounds to three frames, so two were dropped.
test.each([
  ['one frame', [1000], { first: 1000, last: 1000, frames: 1, dropped: 0, worst: 0 }],
  ['even frames', [1000, 1017, 1033], { last: 1033, frames: 3, dropped: 0, worst: 17 }],
  ['a gap of three frames', [1000, 1050, 1066], { frames: 3, dropped: 2, worst: 50 }],
])('%s', (_, times, tally) => {
  const counted = times.reduce((before, time) => countFrame(before, time), EMPTY_TALLY);
  expect(counted).toMatchObject(tally);
});
