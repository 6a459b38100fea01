/*
 * Checks at which index the mounted window starts, on opening and after the items have changed.
 */
import { localQuestion } from '../engine/dialogItems';
import { firstShown, windowAt, windowStart } from './feedWindow';

const rows = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, n) => localQuestion(`m${from + n}`, ''));

test.each([
  ['a short dialog whole', 5, [], 0],
  ['the last twelve rows', 30, [null, 'elsewhere'], 18],
  ['from one above the earliest target', 30, ['m10', 'm25'], 9],
])('mounts %s', (_, length, targets, start) => {
  expect(firstShown(rows(0, length), targets)).toBe(start);
});

// Index 18 of m30 to m59 is m48, which a full feed has at 48. It is missing from m70 to m89, where
// the last twelve of twenty start at 8.
test.each([
  ['an older page is prepended', rows(0, 60), 48],
  ['a shorter page replaces the feed', rows(70, 90), 8],
])('the window holds when %s', (_, items, start) => {
  expect(windowStart(items, windowAt(rows(30, 60), 18))).toBe(start);
});
