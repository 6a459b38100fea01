/*
 * Covers reading figures, where text that doesn't fit gives null, and writing them for display.
 */
import { formatPoint, leadingNumber, parseNumber, parseSeries, tidyFigure } from './figures';

test.each([
  ['12', 12],
  [' −3,5 ', -3.5],
  ['+0.25', 0.25],
  ['1 200', null],
  ['1,2,3', null],
  ['1e5', null],
  ['', null],
  ['9'.repeat(400), null],
])('%j as a number', (text, value) => {
  expect(parseNumber(text)).toBe(value);
});

// The lone "-" in "10 - 12" is a piece of its own and no number, so the whole series is refused.
test.each([
  ['10 12,5  −3', [10, 12.5, -3]],
  ['10 - 12', null],
  ['', null],
])('%j as a series', (text, values) => {
  expect(parseSeries(text)).toEqual(values);
});

test.each([
  ['1 200,5 ₸', { value: 1200.5, rest: '₸' }],
  ['1\u00A0200\u202F000₸', { value: 1200000, rest: '₸' }],
  ['–5% за день', { value: -5, rest: '% за день' }],
  ['около 5', null],
])('%j begins with a number', (text, reading) => {
  expect(leadingNumber(text)).toEqual(reading);
});

// Decimals are capped at two and lose their final zeros: 5.126 with 3 becomes "5,13", and 2.5 with
// 2 stays "2.5".
test.each([
  [-1234.5, 1, ',', '−1\u00A0234,5'],
  [2.5, 2, '.', '2.5'],
  [5.126, 3, ',', '5,13'],
  [1200000, 0, ',', '1\u00A0200\u00A0000'],
])('the point %s', (value, decimals, separator, text) => {
  expect(formatPoint(value, decimals, separator)).toBe(text);
});

// The last sample is longer than 24 characters, so it keeps its ordinary spaces and can wrap.
test.each([
  ['-5 %', '−5%'],
  ['1 200 ₸', '1\u00A0200\u00A0₸'],
  ['12-14 ₸', '12-14\u00A0₸'],
  ['касса не передавала чеки вчера', 'касса не передавала чеки вчера'],
])('%j is shown as %j', (written, shown) => {
  expect(tidyFigure(written)).toBe(shown);
});
