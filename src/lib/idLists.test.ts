import { sameIds, toggleId, toggleIds } from './idLists';

test('one id and whole groups', () => {
  expect(toggleId(['a', 'b', 'a'], 'a')).toEqual(['b']);
  expect(toggleId(['a'], 'b')).toEqual(['a', 'b']);
  expect(toggleIds(['a', 'b'], ['b', 'c'], true)).toEqual(['a', 'b', 'c']);
  expect(toggleIds(['a', 'b'], ['b', 'c'], false)).toEqual(['a']);
});

test('the order of a choice does not count', () => {
  expect(sameIds(['a', 'b'], ['b', 'a'])).toBe(true);
  expect(sameIds(['a', 'b'], ['a', 'b', 'c'])).toBe(false);
});
