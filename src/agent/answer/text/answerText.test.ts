/*
 * Checks the text functions behind an answer: marking changes, comparing lists, splitting at
 * widget markers, building hints and suggestions, and pairing decks with files. Inputs are small
 * literals, each mixing several edge cases.
 */
import { readAnswer } from '@/api/agent/answer';
import { answerAttachments, answerFollowups, moreHint, splitFullAnswer } from './answerParts';
import { diffLists } from './diff';
import { highlightChanges } from './highlightChanges';

// Each row holds a name, the earlier text, the current text, the expected marked text, and the
// changes as context, before and after.
test.each([
  [
    'a number',
    'Sold **120** cups',
    'Sold **135** cups',
    'Sold **==135==** cups',
    [['Sold', '120', '135']],
  ],
  [
    'neighbouring words as one',
    'a b c d up 3,5 now',
    'a b c d down −1,2 now',
    'a b c d ==down −1,2== now',
    [['b c d', 'up 3,5', 'down −1,2']],
  ],
  [
    'a list line without its dash',
    'Top',
    'Top\n- Plov, 12%.',
    'Top\n- ==Plov, 12%==.',
    [['', '', '- Plov, 12%.']],
  ],
  ['no widget marker', 'Top', 'Top\n{{widget:1}}', 'Top\n{{widget:1}}', []],
  ['nothing for a removal', 'very good', 'good', 'good', [['', 'very', '']]],
  ['nothing in a text with marks of its own', 'a', '==b==', '==b==', []],
])('highlights %s', (_, earlier, current, text, changes) => {
  expect(highlightChanges(earlier, current)).toEqual({
    text,
    changes: changes.map(([context, before, after]) => ({ context, before, after })),
  });
});

test('the diff deletes first, and refuses huge lists', () => {
  expect(diffLists(['x'], ['y'])?.map(({ kind }) => kind)).toEqual(['del', 'ins']);
  // 2001 × 2000 is 4,002,000 cells, just above the limit of 4,000,000.
  expect(diffLists(Array(2001).fill(0), Array(2000).fill(0))).toBeNull();
});

test('the full answer splits at its markers, and its headings make the hint', () => {
  expect(splitFullAnswer(' A {{ widget : 2 }} \n{{widget:1}}')).toEqual([
    { kind: 'text', text: 'A' },
    { kind: 'widget', position: 2 },
    { kind: 'widget', position: 1 },
  ]);
  // The blank hint falls through to the headings, where the fenced "# code" is ignored and the
  // second "Sales" is merged with the first.
  expect(moreHint(' ', '## **Sales**:\n```\n# code\n```\n## Sales\n# [Costs](x) #')).toBe(
    'Sales, Costs',
  );
});

test('offers come first and once', () => {
  // "Watch" is both the offer and a follow-up, yet is expected once.
  expect(answerFollowups('Watch', ['Why?', ' Присылай утром', 'Watch'], ['Less'])).toEqual([
    { text: 'Watch', offer: true },
    { text: 'Присылай утром', offer: true },
    { text: 'Why?', offer: false },
    { text: 'Less', offer: false },
  ]);
});

test('a deck takes its file and keeps its position beside unreadable ones', () => {
  // The 7 is no deck, but the one after it must still have index 1. That deck gets the id "a"
  // through its path, and file "b" is left over.
  const answer = readAnswer({
    decks: [7, { path: 'a.pdf', slides: 'none' }],
    files: [{ id: 'a', path: 'a.pdf' }, { id: 'b' }],
  });
  expect(answerAttachments(answer)).toMatchObject({
    decks: [{ index: 1, deck: { file_id: 'a' } }],
    files: [{ id: 'b' }],
  });
});
