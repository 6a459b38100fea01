/*
 * Checks the helpers for lists of ids: toggling, comparing without regard to order, and merging an
 * edit into a list that has changed meanwhile.
 */
import { mergeIds, mergeRequiredIds, sameIds, toggleId, toggleIds } from './idLists';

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

// The columns are title, newest, before, after and result. In the first row only `c` was added
// between before and after, so it joins `a` and `d`; `b`, already gone from newest, does not come
// back.
test.each([
  ['both changes stay', ['a', 'd'], ['a', 'b'], ['a', 'b', 'c'], ['a', 'd', 'c']],
  ['both removals too', ['b', 'c'], ['a', 'b', 'c'], ['a', 'b'], ['b']],
  ['the same change made twice is one', ['a', 'b'], ['a'], ['a', 'b'], ['a', 'b']],
])("a colleague's change and mine: %s", (_, newest, before, after, merged) => {
  expect(mergeIds(newest, before, after)).toEqual(merged);
});

test('a list that may not become empty keeps my choice where a colleague has removed all of it', () => {
  // Taking `b` out leaves nothing, so the result falls back to `after`.
  expect(mergeRequiredIds(['b'], ['a', 'b'], ['a'])).toEqual(['a']);
  expect(mergeRequiredIds(['b', 'c'], ['a', 'b'], ['a'])).toEqual(['c']);
});
