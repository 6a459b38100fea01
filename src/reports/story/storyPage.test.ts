/*
 * Checks the rules by which a page's messages become state, and what the player derives from them:
 * slide times, an accepted background and the meaning of a swipe. Most cases sit right at a limit,
 * so a shifted comparison makes one fail.
 */
import {
  applyStoryMessage,
  slideDuration,
  storyBackground,
  swipeIntent,
  UNLOADED_PAGE,
} from './storyPage';

/**
 * Folds the messages in order, starting from the unloaded page, so later ones build on earlier
 * ones.
 */
const after = (...messages: Record<string, unknown>[]) =>
  messages.reduce(applyStoryMessage, UNLOADED_PAGE);
const READY = { type: 'story-ready', count: 2, sound: true, durations: [1500, 4000] };

test.each([0, 21, 2.5, '3'])('a count of %p is ignored, but the page is ready', (count) => {
  expect(after({ ...READY, count })).toMatchObject({ ready: true, count: null });
});

// The fallback is 10 seconds for slide 0 and 8 for the other. One bad time discards the whole
// list, as the valid 4000 beside 1499 shows.
test.each([
  ['its own times', [READY], true, [1500, 4000]],
  ['sound turned off', [READY], false, [10_000, 8000]],
  ['a time too short', [{ ...READY, durations: [1499, 4000] }], true, [10_000, 8000]],
  ['a time missing', [{ ...READY, durations: [4000] }], true, [10_000, 8000]],
  ['no sound', [{ ...READY, sound: 'yes' }], true, [10_000, 8000]],
  [
    'sound that is held back',
    [READY, { type: 'story-sound', state: 'suspended' }],
    true,
    [10_000, 8000],
  ],
  ['an unreadable sound state', [READY, { type: 'story-sound', state: 0 }], true, [1500, 4000]],
])('slide times of a page with %s', (_, messages, soundOn, times) => {
  expect([0, 1].map((slide) => slideDuration(after(...messages), slide, soundOn))).toEqual(times);
});

test.each([
  ['rgb(16, 17, 19)', true],
  ['rgba( 16,17 , 19, 1.0 )', true],
  ['rgba(16, 17, 19, 0.5)', false],
  ['rgb(16, 17, 19); x', false],
  ['#101113', false],
])('the background %s', (color, accepted) => {
  expect(storyBackground(color)).toBe(accepted ? color : null);
});

test('tone and background change independently', () => {
  const type = 'story-appearance';
  // The tone message has no `background` key and so keeps the colour; the unknown tone 'pink'
  // leaves 'light' standing.
  const page = after(
    { type, background: 'rgb(1, 2, 3)' },
    { type, tone: 'light' },
    { type, tone: 'pink' },
  );
  expect(page).toMatchObject({ tone: 'light', background: 'rgb(1, 2, 3)' });
});

// A sideways swipe needs more than 44 points, and a short downward drag of 30 still closes at a
// speed above 900.
test.each([
  [-45, 0, 0, 1],
  [45, 0, 0, -1],
  [44, 0, 0, null],
  [0, 101, 0, 'close'],
  [0, 30, 950, 'close'],
  [50, -200, -950, null],
])('a swipe by %i, %i at %i', (dx, dy, velocity, intent) => {
  expect(swipeIntent(dx, dy, velocity)).toBe(intent);
});
