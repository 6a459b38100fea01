/*
 * Checks which points and which value are read from a sparkline's text.
 */
import { parseSpark } from './spark';

const series = [1, 2, 3, 4, 5.25];

// Five points are just enough for a line; with three, `points` comes back empty but the value
// stays.
test.each([
  ['1 2 3 4 5,25 | ₸', series, '5,25\u00A0₸'],
  ['1 2 3 4 5,25', series, '5,25'],
  ['1 2 3 4 5,25 | +4 %', series, '+4\u00A0%'],
  ['1 2 3 | +4%', [], '+4%'],
  ['рост | 12 ₸', [], '12\u00A0₸'],
  ['рост | ₸', [], 'рост\u00A0|\u00A0₸'],
  ['', [], ''],
])('a sparkline of %j', (content, points, value) => {
  expect(parseSpark(content)).toEqual({ points, value });
});

test('the last point is written as the language does', () => {
  expect(parseSpark('1 2 3 4 5,25 | ₸', '.').value).toBe('5.25\u00A0₸');
});
