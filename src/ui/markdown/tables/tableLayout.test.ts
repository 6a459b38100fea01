import { buildTree } from '../draw/nodes';
import { parserFor } from '../syntax/parser';
import { tableLayout, type ColumnSize } from './tableLayout';
import { textWidth } from './textWidth';

function layoutOf(...rows: string[]) {
  const source = rows.map((row) => `| ${row} |`).join('\n');
  const parser = parserFor({ highlight: false, rich: true, lead: false });
  const [table] = buildTree(parser.parse(source, {})).children;
  if (!table) throw new Error(`No table in ${source}`);
  return tableLayout(table);
}

const widthOf = (sizes: ColumnSize[]) => sizes.reduce((sum, { flexBasis }) => sum + flexBasis, 0);
const growing = (sizes: ColumnSize[]) => sizes.map(({ flexGrow }) => flexGrow > 0);

test('figures keep their width on the right, and names take the rest', () => {
  const { scroll, align, sizes } = layoutOf(
    'Точка | Выручка | Чек | К апрелю',
    '--- | --- | --- | ---',
    'Розыбакиева 247 | 4,200,000 ₸ | 4 520 ₸ | +12%',
    'Абая 52 | | 4 310 ₸ | −3,2%',
  );
  expect(scroll).toBe(false);
  expect(align).toEqual(['left', 'right', 'right', 'right']);
  expect(growing(sizes)).toEqual([true, false, false, false]);
});

test('a phone shows three columns of a word and figures', () => {
  const { sizes } = layoutOf(
    'Точка | Выручка | К апрелю',
    '--- | --- | ---',
    'Караганда | 12,204,331 ₸ | +12,4%',
  );
  expect(widthOf(sizes)).toBeLessThan(290);
});

test.each([
  ['its longest word', 'Плов и бешбармак', 'бешбармак'],
  ['the longest part of a word with hyphens', 'Усть-Каменогорск', 'Каменогорск'],
  ['a whole figure', 'всего 98 765 432,10 ₸', '98\u00A0765\u00A0432,10\u00A0₸'],
  ['a figure with its unit', '1 284 000 сом', '1\u00A0284\u00A0000\u00A0сом'],
  ['the longest word in code', '`просела на выходных`', '00000000'],
  ['a whole figure in code', '`1 284 000 сом`', '0000000000000'],
  ['the text of a link', '[Астана](https://example.com/astana)', 'Астана'],
  [
    'a sparkline and its value',
    '{{spark: 1 2 3 4 1284000}}',
    `${'\u00A0'.repeat(15)}1\u00A0284\u00A0000`,
  ],
])('a column is never narrower than %s', (_, cell, part) => {
  const { sizes } = layoutOf('Имя | x', '--- | ---', `а | ${cell}`, 'а | нет');
  expect(sizes[1]?.flexBasis).toBe(Math.round(textWidth(part, 13.5) + 18));
});

test('the widest column fills a table without words', () => {
  const { sizes } = layoutOf('Да | Итого | Нет', '--- | --- | ---', '1 | 2 | 3');
  expect(growing(sizes)).toEqual([false, true, false]);
});

test('from five columns on all of them grow from their own width', () => {
  const { scroll, sizes } = layoutOf(
    'a | b | c | d | e',
    '--- | --- | --- | --- | ---',
    `1 | 2 | 3 | 4 | ${'слово '.repeat(40)}`,
  );
  expect(scroll).toBe(true);
  expect(sizes[0]).toEqual({ flexBasis: 56, flexGrow: 1, flexShrink: 0 });
  expect(widthOf(sizes)).toBe(4 * 56 + 200);
});

test.each([
  ['a centred column stays in the middle', ':-:', ['1', '2'], 'center'],
  ['one word among figures makes a column of words', '---', ['1', 'много'], 'left'],
  ['an empty column holds no figures', '---', ['', ''], 'left'],
])('%s', (_, separator, cells, align) => {
  expect(
    layoutOf('Имя | x', `--- | ${separator}`, ...cells.map((cell) => `а | ${cell}`)).align[1],
  ).toBe(align);
});

test('a first column of dates stands on the left', () => {
  expect(layoutOf('День | Чек', '--- | ---', '12.03 | 5').align).toEqual(['left', 'right']);
});

test('a long heading over short figures may take two lines but not break a word', () => {
  const { sizes } = layoutOf(
    'Имя длиннее | Выручка за весь май | Изменение',
    '--- | --- | ---',
    'а | 12345 | +5%',
  );
  const [revenue = 0, change = 0] = sizes.slice(1).map(({ flexBasis }) => flexBasis);
  expect(revenue).toBeGreaterThan(textWidth('Выручка', 12.5) + 16);
  expect(revenue).toBeLessThan(textWidth('Выручка за весь май', 12.5) + 16);
  expect(change).toBeGreaterThan(textWidth('Изменение', 12.5) + 16);
});
