import { domain, linePath } from './scale';

test.each([
  ['nothing known', [null, 'five', Number.NaN], true, [0, 1]],
  ['only zero', [0], true, [-1, 1]],
  ['gains start at zero', [5], true, [0, 5]],
  ['losses end at zero', [-3, -1], true, [-3, 0]],
  ['one value gets room around it', [5], false, [4.5, 5.5]],
  ['zero is left out', [3, null, 8], false, [3, 8]],
])('domain: %s', (_, values, includeZero, expected) => {
  expect(domain(values, includeZero)).toEqual(expected);
});

test('a line breaks at a gap', () => {
  const at = (x: number, valid = true) => ({ x, y: x / 3, valid });
  expect(linePath([at(1), at(2), at(3, false), at(4)])).toBe('M1.00 0.33 L2.00 0.67 M4.00 1.33');
  expect(linePath([at(1, false)])).toBe('');
});
