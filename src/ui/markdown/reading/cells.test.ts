/*
 * Runs both cell tests on each sample, which is a change, another figure or plain text.
 */
import { isChangeCell, isNumericCell } from './cells';

test.each([
  ['12 345 ₸', 'figure'],
  ['1,2 млн ₸', 'figure'],
  ['45%', 'figure'],
  ['≈ 300 шт.', 'figure'],
  ['12.03', 'figure'],
  ['1,234,567', 'figure'],
  ['1.234.567,89 ₸', 'figure'],
  ['12\u2009204\u2009331 ₸', 'figure'],
  ['==12==', 'figure'],
  ['+3 п.п.', 'change'],
  ['−3,2%', 'change'],
  ['×1,5', 'change'],
  ['12:30', 'text'],
  ['1/2', 'text'],
  ['12.03.2024', 'text'],
  ['5 новых гостей', 'text'],
  ['нет', 'text'],
  ['', 'text'],
])('a cell with %j holds a %s', (text, kind) => {
  expect(isChangeCell(text)).toBe(kind === 'change');
  // Changes are numeric too, so "×1,5" must pass both tests and "12:30" neither.
  expect(isNumericCell(text)).toBe(kind !== 'text');
});
