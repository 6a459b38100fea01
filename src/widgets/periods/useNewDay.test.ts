import { isNewDayWanted } from './useNewDay';

const at = (day: number, hour: number, minute = 0) => new Date(2026, 6, day, hour, minute);

test.each([
  ['a moment after midnight', at(28, 23, 50), at(29, 0, 5), false],
  ['an hour after midnight', at(28, 23, 50), at(29, 0, 50), true],
  ['a moment in the early morning', at(29, 4, 58), at(29, 5), true],
  ['a start in the night', null, at(29, 0, 5), true],
])('coming back after %s', (_, leftAt, now, wanted) =>
  expect(isNewDayWanted(leftAt, now)).toBe(wanted),
);
