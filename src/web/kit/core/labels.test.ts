/*
 * Covers the shortening of labels: dropping what they share, and weekday abbreviations.
 */
import { distinctiveLabels, shortDayLabel } from './labels';

// "Кофейня " is dropped as a shared start, but "ул " has only three characters and stays. Where
// neither side of the dot tells all labels apart, they remain whole.
test.each([
  ['a shared first word', ['Кофейня Абая', 'Кофейня Мега'], ['Абая', 'Мега']],
  ['two letters are no word', ['ул Абая', 'ул Мега'], ['ул Абая', 'ул Мега']],
  ['one that would vanish', ['Кофейня ', 'Кофейня Мега'], ['Кофейня ', 'Кофейня Мега']],
  ['distinct before the dot', ['Зал · Пн', 'Доставка · Пн'], ['Зал', 'Доставка']],
  ['distinct after the dot', ['Абая · Зал', 'Абая · Доставка'], ['Зал', 'Доставка']],
  ['distinct only whole', ['А · 1', 'А · 2', 'Б · 1'], ['А · 1', 'А · 2', 'Б · 1']],
  ['alone', ['Кофейня Абая'], ['Кофейня Абая']],
])('%s', (_, labels, expected) => {
  expect(distinctiveLabels(labels)).toEqual(expected);
});

test('weekdays shrink to two letters', () => {
  // Case and outer spaces don't matter, but the label must be nothing but the weekday.
  expect([' СРЕДА', 'Воскресенье', 'Среда, 14'].map(shortDayLabel)).toEqual([
    'Ср',
    'Вс',
    'Среда, 14',
  ]);
});
