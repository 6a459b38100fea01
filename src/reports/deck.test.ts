/*
 * Pins down the pure rules behind decks, slide order and drags, mostly as tables whose first
 * column or columns complete the test's name. The functions take plain values, so no component has
 * to be rendered.
 */
import type { NotificationAttachment } from '@/api/assistant/reports';
import { attachmentCacheVersion, deckAttachment, revisedDeck } from './deck';
import { dropOutcome, withSlideAt } from './deckEditor/carousel/slideOrder';
import { changedSlideTarget } from './deckEditor/changes/changedSlide';
import { editorDragDestination } from './viewer/reportPresentationMotion';

/**
 * A portrait file without a story page, which by itself does not count as a deck.
 */
const file = (fields: Partial<NotificationAttachment>) =>
  ({ id: 'a', orientation: 'portrait', download_url: '/a', ...fields }) as NotificationAttachment;

test('the deck is the first attachment that can be played or read as slides', () => {
  const attachments = [
    file({}),
    file({ id: 'wide', orientation: 'landscape' }),
    file({ story_url: '/s' }),
  ];
  expect(deckAttachment({ attachments })?.id).toBe('wide');
  expect(deckAttachment({ attachments: [file({})] })).toBeUndefined();
});

// A missing revision counts as 1. The token needs 6 to 64 letters or digits and must run up to `&`
// or the end, so five characters, a trailing `/..` and 65 characters all leave the bare revision.
test.each([
  ['/a', undefined, '1'],
  ['/a?v=2&c=abc123&x=1', 2, '2-abc123'],
  ['/a?c=abc12', 2, '2'],
  ['/a?c=abc123/..', 2, '2'],
  [`/a?c=${'a'.repeat(65)}`, 2, '2'],
])('the cache version of %s', (download_url, revision, version) => {
  expect(attachmentCacheVersion(file({ download_url, revision }))).toBe(version);
});

// The deck has no revision and so counts as 1, which is why an edit at 1 returns the same object.
// Two slides at revision 3 give two pages and two picture addresses, numbered from 1.
test('an edited deck gets the addresses of its new revision, without the old token', () => {
  const deck = file({ download_url: '/a?v=1&c=abc123' });
  expect(revisedDeck(deck, { revision: 1, slides: [] })).toBe(deck);
  expect(revisedDeck(deck, { revision: 3, slides: ['x', 'y'] })).toMatchObject({
    revision: 3,
    page_count: 2,
    download_url: '/a?v=3',
    story_url: '/a/story?v=3',
    slide_urls: ['/a/slides/1?v=3', '/a/slides/2?v=3'],
  });
});

// A removed slide is pictured in the version before: previous index 2 in version 3 becomes slide 3
// of version 2. Version 1 has none before it.
test.each([
  ['removed', 3, 0, 2, { slideNumber: 3, revision: 2 }],
  ['removed', 1, 0, 2, null],
  ['edited', 3, 0, 2, { slideNumber: 1, revision: 3 }],
  ['moved', 3, null, 2, null],
])(
  'the picture of a slide %s in version %i',
  (kind, revision, slide_index, previous_slide_index, target) => {
    expect(changedSlideTarget({ kind, slide_index, previous_slide_index }, revision)).toEqual(
      target,
    );
  },
);

// Half a place is enough to pass a neighbour, 0.4 is not, and 9 is held to the last place. A drop
// is stale when the deck's slides are no longer the ones that were dragged.
test.each([
  ['past one neighbour', 0.5, 'abc', 'bac', 'moved'],
  ['past the end', 9, 'abc', 'bca', 'moved'],
  ['not far enough', 0.4, 'abc', 'abc', 'unchanged'],
  ['while a slide was added', 1, 'abcd', 'bac', 'stale'],
  ['while a slide was replaced', 1, 'abd', 'bac', 'stale'],
])('the first card dragged %s', (_, place, deckAtDrop, order, outcome) => {
  const dropped = withSlideAt([...'abc'], 'a', place);
  expect([dropped.join(''), dropOutcome(dropped, [...deckAtDrop])]).toEqual([order, outcome]);
});

// Progress runs from 0, the viewer, to 1, the editor. The turning point depends on the start:
// 100/260, about 0.38, is enough to open, while 0.6 is already low enough to close. A fast flick
// overrides the distance, with negative velocity pointing up.
test.each([
  ['far up from the viewer', 100 / 260, 0, false, 1],
  ['a little up from the viewer', 90 / 260, 0, false, 0],
  ['flicked up', 30 / 260, -800, false, 1],
  ['a little down from the editor', 0.7, 0, true, 1],
  ['far down from the editor', 0.6, 0, true, 0],
  ['flicked down', 1, 1000, true, 0],
])('a drag released %s', (_, progress, velocity, fromEditor, destination) => {
  expect(editorDragDestination(progress, velocity, 260, fromEditor)).toBe(destination);
});
