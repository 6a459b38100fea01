/*
 * Pins down how a dashboard name and its stored fields become an icon, letters and a colour. The
 * cases go from the default look through the abbreviations and the repair of stored values to the
 * body that is sent, and end with the suggestion and the order of the honeycomb. Expected faces
 * are written as an icon id or as letters, whichever the tile would show.
 */
import { AGENT_ICON_IDS, ICON_COUNT, iconNumber } from './catalogue/agentIcons';
import { cleanLetters, letterIdeas, lettersInk } from './letters';
import { defaultLook, lookBody, lookDraft, tileLook, type TileLook } from './look';
import { hiveOrder, suggestLook } from './suggestLook';

/**
 * Letters win over the icon, as on a tile.
 */
const shown = ({ icon, letters }: TileLook) => letters ?? AGENT_ICON_IDS[icon];

// Row order decides between two matches: "бар" stands before "кофе". A stem counts only at the
// start of a word, so "Сырбар" falls back to letters.
test.each([
  ['Кофе-бар', 'cocktail_glass'],
  ['Ночная смена', 'crescent_moon'],
  ['Выручка за неделю', 'chart_increasing'],
  ['Отчёт P&L', 'bank'],
  ['2ГИС отзывы', 'glowing_star'],
  ['Винтаж', 'wine_glass'],
  ['Сырбар', 'СЫ'],
  ['', 'bar_chart'],
])('the default look of "%s" shows %s', (name, expected) => {
  expect(shown(defaultLook(name))).toBe(expected);
});

test('every keyword has an icon of its own in the catalogue', () => {
  // One stem from each keyword row, so 22 different icons mean that no two rows share one.
  const names =
    'чек утр ноч смен кух бар чай достав отзыв акци p&l закуп команд склад сеть зал вин итог пицц бургер пив план';
  expect(new Set(names.split(' ').map((name) => defaultLook(name).icon)).size).toBe(22);
  expect(names.split(' ').filter((name) => defaultLook(name).letters)).toEqual([]);
});

test('the colour follows from the name', () => {
  // The hash of "Sales" ends at 668, and 668 % 6 = 2 picks the third colour; "abc" ends at 642 and
  // picks the first.
  expect(['', 'abc', 'Sales'].map((name) => defaultLook(name).color)).toEqual([
    'blue',
    'blue',
    'teal',
  ]);
});

// Lowercase words of up to two letters are skipped, but capitals such as P and L count. Equal
// ideas merge, which leaves two for "P&L отчёт".
test.each([
  ['Кофейня «Север»', ['КС', 'КО', 'К']],
  ['P&L отчёт', ['PL', 'P']],
  ['ab', []],
  ['🔥Хиты', ['🔥Х', '🔥']],
])('letter ideas for %s', (name, ideas) => {
  expect(letterIdeas(name)).toEqual(ideas);
});

test('typed letters lose spaces, and no character is cut in half', () => {
  expect([' a b c', 'я🔥'].map(cleanLetters)).toEqual(['AB', 'Я🔥']);
});

// A valid icon without letters stays an icon; the name's "SA" steps in only when the icon is
// invalid too. Names such as "constructor" exist on every plain object and must not pass as known
// values.
test.each([
  ['nothing', {}, 'SA', 'teal'],
  ['an icon alone', { icon: '3d:pizza' }, 'pizza', 'teal'],
  ['a legacy icon', { icon: 'bolt', color: 'red' }, 'high_voltage', 'teal'],
  ['an unknown icon', { icon: '3d:nope', letters: ' X ', color: '#12abEF' }, 'X', '#12abEF'],
  ['blank letters', { icon: '3d:pizza', letters: '  ', color: 'neutral' }, 'pizza', 'neutral'],
  ['a name of Object', { icon: 'constructor', color: 'toString' }, 'SA', 'teal'],
])('a stored look with %s', (_, stored, face, color) => {
  const look = tileLook({ name: 'Sales', ...stored });
  expect([shown(look), look.color]).toEqual([face, color]);
});

test('letters are sent only while they are shown, the icon always', () => {
  const draft = lookDraft({ icon: iconNumber('pizza'), letters: 'AB', color: 'amber' });
  expect(lookBody(draft)).toEqual({ icon: '3d:pizza', letters: 'AB', color: 'amber' });
  expect(lookBody({ ...draft, kind: 'icon' }).letters).toBeNull();
  expect(lookBody({ ...draft, letters: '' }).letters).toBeNull();
});

// #AAAAAA gives exactly 170,000, which is not above the limit, so its letters stay white.
test.each([
  ['#FFFFFF', '#12172B'],
  ['#AAAAAA', '#FFFFFF'],
  ['amber', '#4A3000'],
])('letters on %s are %s', (color, ink) => {
  expect(lettersInk(color)).toBe(ink);
});

test.each([
  ['Продажи круассанов', 'chart_increasing', 'matched'],
  ['Круассаны', 'croissant', 'matched'],
  ['North Quay', 'NQ', 'letters'],
  ['ab', 'bar_chart', 'matched'],
])('the suggestion for %s', (name, face, origin) => {
  const suggestion = suggestLook(name);
  expect([shown(suggestion.look), suggestion.origin]).toEqual([face, origin]);
  expect(suggestion.order[0]).toBe(suggestion.look.icon);
});

test('the honeycomb holds every icon once, nearest to the selected one first', () => {
  // 5 and 9 come first without repeating; the rest follow by distance from 5, the lower number
  // first on a tie.
  const order = hiveOrder(5, [9, 5]);
  expect(order.slice(0, 13)).toEqual([5, 9, 4, 6, 3, 7, 2, 8, 1, 0, 10, 11, 12]);
  expect(order).toHaveLength(ICON_COUNT);
});
