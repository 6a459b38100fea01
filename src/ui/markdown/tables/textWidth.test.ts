import { textWidth } from './textWidth';

// As wide as a browser draws them, in the semibold font.
test.each([
  ['Бешбармак', 78],
  ['Шашлычная', 82],
  ['Себестоимость', 104],
  ['ВЫРУЧКА', 67],
  ['Жеткирүү', 69],
  ['Alexandria', 70],
  ['Wholesale', 68],
  ['12,204,331 ₸', 88],
  ['98 765 432,10 ₸', 106],
])('%s takes about %i px', (text, width) => {
  const estimate = textWidth(text, 13.5);
  expect(estimate).toBeGreaterThan(width - 2);
  expect(estimate).toBeLessThan(1.1 * width);
});
