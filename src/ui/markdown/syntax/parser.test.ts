import { buildTree, nodeText, type MarkdownNode } from '../draw/nodes';
import { parserFor } from './parser';

const all = { highlight: true, rich: true, lead: false };

/** The kinds of the topmost blocks with their texts. */
function blocks(source: string, flags = all) {
  const body = buildTree(parserFor(flags).parse(source, {}));
  return body.children.map((node: MarkdownNode) => [node.type, nodeText(node) || node.content]);
}

test.each([
  ['a ==b== c', 'a <mark>b</mark> c'],
  ['==x== ==**y** z==', '<mark>x</mark> <mark><strong>y</strong> z</mark>'],
  ['==https://a.kz== c', '<mark><a href="https://a.kz">https://a.kz</a></mark> c'],
  ['== b== ==b ==', '== b== ==b =='],
  ['===b===', '===b==='],
  ['==b', '==b'],
  ['==a\nb==', '==a\nb=='],
])('marks in %j', (source, html) => {
  expect(parserFor(all).renderInline(source)).toBe(html);
});

test('without highlights the signs of a mark are text', () => {
  expect(parserFor({ ...all, highlight: false }).renderInline('a ==b==')).toBe('a ==b==');
});

test.each([
  ['[сайт](https://a.kz)', '<a href="https://a.kz">сайт</a>'],
  ['[почта](mailto:a@b.kz)', '<a href="mailto:a@b.kz">почта</a>'],
  ['[звонок](tel:+77010000000)', '<a href="tel:+77010000000">звонок</a>'],
  ['[оплатить](javascript:alert(1)) и', 'оплатить и'],
  ['[счёт](JavaScript:alert(1))', 'счёт'],
  ['[файл](file:///etc/passwd) [x](intent://a) [y](/orgs) [z](//a.kz)', 'файл x y z'],
  ['<javascript:alert(1)> [r]\n\n[r]: data:text/html,x', 'javascript:alert(1) r'],
  ['![график *мая*](https://a.kz/?secret)', 'график <em>мая</em>'],
  ['[![график](https://a.kz/x.png)](pelmora://x)', 'график'],
  ['https://a.kz/x и итого.за', '<a href="https://a.kz/x">https://a.kz/x</a> и итого.за'],
  ['<img src="https://a.kz/x">', '&lt;img src=“<a href="https://a.kz/x">https://a.kz/x</a>”&gt;'],
])('addresses in %j', (source, html) => {
  const rendered = parserFor(all).render(source).trim();
  expect(rendered).toBe(`<p>${html}</p>`);
});

test.each([
  ['```metrics\nА | 5\n```', [['rich_block', 'А | 5\n']]],
  ['```Warning Не забыть\nтекст\n```', [['rich_block', 'текст\n']]],
  ['```important\nне закрыт', [['rich_block', 'не закрыт']]],
  ['```sql\nselect 1\n```', [['fence', 'select 1\n']]],
  ['    metrics', [['code_block', 'metrics\n']]],
  ['{{ SPARK : 1 2 3 4 5}}', [['paragraph', '']]],
  ['{{spark: 1 2 3', [['paragraph', '{{spark: 1 2 3']]],
  ['{{spark: 1\n2}}', [['paragraph', '{{spark: 1 2}}']]],
  ['> Вкусно\n> — гость · 5/5', [['review', 'Вкусно']]],
  ['> — гость · 5/5', [['review', '']]],
  ['> Вкусно\n> — Айгуль', [['blockquote', 'Вкусно — Айгуль']]],
  ['> Вкусно\n> — гость · 5/5\n>\n> - да', [['blockquote', 'Вкусно — гость · 5/5да']]],
  ['> Ответ\n>\n> > Вкусно\n> > — гость · 5/5', [['blockquote', 'ОтветВкусно']]],
])('blocks of %j', (source, expected) => {
  expect(blocks(source)).toEqual(expected);
});

test('what only answers know is ordinary markdown elsewhere', () => {
  const plain = { highlight: false, rich: false, lead: false };
  expect(blocks('```metrics\nА | 5\n```\n> {{spark: 1}}\n> — гость · 5/5', plain)).toEqual([
    ['fence', 'А | 5\n'],
    ['blockquote', '{{spark: 1}} — гость · 5/5'],
  ]);
});

test('only a paragraph that opens the text leads it', () => {
  const lead = { highlight: false, rich: false, lead: true };
  const styled = (source: string) =>
    buildTree(parserFor(lead).parse(source, {})).children.map((node) => 'style' in node.attributes);
  expect(styled('один\n\nдва')).toEqual([true, false]);
  expect(styled('# Итог\n\nдва')).toEqual([false, false]);
});
