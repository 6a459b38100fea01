/*
 * Checks that `matchesSearch` folds case, outer spaces and both Turkish forms of "i", while "ğ"
 * still differs from "g".
 */
import { matchesSearch } from './searchText';

test.each([
  ['Вся сеть', ' СЕТЬ ', true],
  ['İstanbul', 'istanbul', true],
  ['IĞDIR', 'ığdır', true],
  ['Iğdır', 'igdir', false],
  ['Sales', '', true],
  ['Sales', 'stock', false],
])('%s is found by "%s": %s', (name, typed, found) => {
  expect(matchesSearch(name, typed)).toBe(found);
});
