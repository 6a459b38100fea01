import { buildTree } from '../draw/nodes';
import { parserFor } from '../syntax/parser';
import { tableLayout } from './tableLayout';

function layoutOf(...rows: string[]) {
  const source = rows.map((row) => `| ${row} |`).join('\n');
  const parser = parserFor({ highlight: false, rich: true, lead: false });
  const [table] = buildTree(parser.parse(source, {})).children;
  if (!table) throw new Error(`No table in ${source}`);
  return tableLayout(table);
}

const fixed = (flexBasis: number) => ({ flexBasis, flexGrow: 0, flexShrink: 0 });
const flexible = (flexGrow: number) => ({ flexBasis: 0, flexGrow, flexShrink: 1 });

test('figures keep their width on the right, and names take the rest', () => {
  const { scroll, align, sizes } = layoutOf(
    'Точка | Выручка | Чек | К апрелю',
    '--- | --- | --- | ---',
    'Розыбакиева 247 | 4 200 000 ₸ | 4 520 ₸ | +12%',
    'Абая 52 | | 4 310 ₸ | −3,2%',
  );
  expect(scroll).toBe(false);
  expect(align).toEqual(['left', 'right', 'right', 'right']);
  expect(sizes).toEqual([flexible(15), fixed(106), fixed(74), fixed(66)]);
});

test('the widest column fills a table without words', () => {
  const { sizes } = layoutOf('Да | Итого | Нет', '--- | --- | ---', '1 | 2 | 3');
  expect(sizes).toEqual([fixed(56), flexible(5), fixed(56)]);
});

test('from five columns on all of them grow from their own width', () => {
  const { scroll, sizes, minWidth } = layoutOf(
    'a | b | c | d | e',
    '--- | --- | --- | --- | ---',
    `1 | 2 | 3 | 4 | ${'слово '.repeat(40)}`,
  );
  expect(scroll).toBe(true);
  expect(sizes[0]).toEqual({ flexBasis: 56, flexGrow: 1, flexShrink: 0 });
  expect(minWidth).toBe(4 * 56 + 200);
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

test('a long heading over short figures may take two lines but not break a word', () => {
  const { sizes } = layoutOf(
    'Имя длиннее | Выручка за май | Изменение',
    '--- | --- | ---',
    'а | 12345 | +5%',
  );
  expect(sizes.slice(1)).toEqual([fixed(8 * 10 + 18), fixed(8 * 9 + 18)]);
});
