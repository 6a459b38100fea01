import { buildExportPairs } from './exportPairs';
import { coverTitle, markdownToHtml, pdfHtml } from './pdfHtml';

test.each([
  ['one\n  two', 'one two'],
  ['ten, chars', 'ten, chars'],
  ['eleven, chars', 'eleven…'],
  ['unbreakable', 'unbreakabl…'],
])('the cover title of %j', (title, cut) => {
  expect(coverTitle(title, 10)).toBe(cut);
});

test.each([
  ['[go](javascript:alert(1))', '<p>go</p>'],
  ['![sales](https://example.com/?secret)', '<p>sales</p>'],
  ['<script>1 & 2</script>', '<p>&lt;script&gt;1 &amp; 2&lt;/script&gt;</p>'],
  ['`a < b`', '<p><code>a &lt; b</code></p>'],
])('an answer of %j prints safely', (markdown, html) => {
  expect(markdownToHtml(markdown).trim()).toBe(html);
});

test('no name or question becomes markup', () => {
  const evil = '<i>';
  const html = pdfHtml(
    [{ question: evil, answer: evil }],
    { chatTitle: evil, org: evil, user: evil, stamp: evil },
    { kicker: evil, questions: evil, assistant: evil },
    { fontFaces: '', logoUri: '', wordmarkUri: '' },
  );
  expect(html).not.toContain(evil);
});

test('questions in a row share the next answer, and a waiting one is left out', () => {
  const ask = (text: string) => ({ kind: 'user' as const, text, attachments: [] });
  const texts = { answer: '', fix: '', emptyQuestion: 'Files' };
  expect(
    buildExportPairs([ask(''), ask('Why?'), { kind: 'ai', text: 'So.' }, ask('And?')], texts),
  ).toEqual([
    { question: 'Files', answer: 'So.' },
    { question: 'Why?', answer: 'So.' },
  ]);
});
