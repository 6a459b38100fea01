/*
 * Checks the word marks, the choice of display mode and the pairing of paragraphs. A helper turns
 * pieces into one string, with deletions in square brackets and insertions in braces.
 */
import { conditionDiff, wordPieces, type Piece } from './conditionDiff';

const marked = (pieces: Piece[] | null) =>
  pieces
    ?.map(({ kind, text }) => ({ same: text, del: `[${text}]`, ins: `{${text}}` })[kind])
    .join('');
/**
 * `words('old', 3)` gives `old0 old1 old2`, so no word repeats and the changed share can be
 * counted exactly.
 */
const words = (stem: string, count: number) =>
  Array.from({ length: count }, (_, n) => `${stem}${n}`).join(' ');

test.each([
  ['x foo bar y', 'x baz qux y', 'x [foo bar]{baz qux} y'],
  ['a b', 'a foo b', 'a {foo} b'],
  ['a foo b', 'a b', 'a [foo]b'],
  ['a  b', 'a b', 'a b'],
  ['send at 9:00 daily', 'send at 10:00 daily', 'send at [9]{10}:00 daily'],
])('marks "%s" against "%s"', (before, after, expected) => {
  expect(marked(wordPieces(before, after))).toBe(expected);
});

test.each([
  ['same', ' a\n', 'a'],
  ['whole', 'a'.repeat(400), 'b'.repeat(400)],
  ['rewrite', 'a'.repeat(401), 'b'],
  [
    'paragraphs',
    `${words('unchanged', 30)} ${words('old', 20)}`,
    `${words('unchanged', 30)} ${words('new', 20)}`,
  ],
  [
    'rewrite',
    `${words('unchanged', 30)} ${words('old', 20)}`,
    `${words('unchanged', 30)} ${words('new', 21)}`,
  ],
])('case %# is shown as %s', (mode, before, after) => {
  expect(conditionDiff(before, after).mode).toBe(mode);
});

test('pairs removed and added paragraphs by position', () => {
  // Long enough to pass the 400-character limit, and to keep the changed share low.
  const kept = words('unchanged', 40);
  const diff = conditionDiff(
    `${kept}\n \t\nat nine\n\nby mail`,
    `${kept}\n\nat ten\n\nby push\n\nbriefly`,
  );
  expect(
    diff.mode === 'paragraphs' && [
      diff.changed,
      ...diff.paragraphs.map(({ pieces }) => marked(pieces)),
    ],
  ).toEqual([3, kept, 'at [nine]{ten}', 'by [mail]{push}', '{briefly}']);
});
