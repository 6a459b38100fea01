/*
 * Plays sequences of touches against a tap history and checks which are judged stray. Most cases
 * go through strayTouches, which begins and ends one touch after another and collects the stray
 * ones by what they pressed. The last table taps through its own history, because expectNext has
 * to fall between two taps. Times are absolute milliseconds.
 */
import { createTapHistory, type Target } from './tapHistory';

/** At, then x, what is pressed, how long it is held and how far it is dragged. */
type Touch = [at: number, x: number, pressed: string, held?: number, dragged?: number];

/** Each text stands for a control; "Back 1" and "Back 2" are those of two screens. */
function targetOf(pressed: string): Target<string> {
  // Dropping the digit gives "Delete 1" and "Delete 2" one name but two elements. A null name
  // makes the history forget its last tap.
  return { element: pressed, name: pressed === 'Loading' ? null : pressed.replace(/ \d$/, '') };
}

function strayTouches(touches: Touch[], isUnchanged = false): string[] {
  const taps = createTapHistory<Target<string>>(() => isUnchanged);
  // Only "Back" may repeat at once, so "Back 2" after "Back 1" is a repeat, while "Delete 2" after
  // "Delete 1" is stray.
  taps.allowRepeats(() => ['Back']);
  return touches.flatMap(([at, x, pressed, held = 60, dragged = 0]) => {
    const touch = taps.begin({ at, x, y: 0, target: targetOf(pressed) });
    taps.end({ at: at + held, x: x + dragged, y: 0 });
    return touch === 'stray' ? [pressed] : [];
  });
}

// A stray touch restarts the 750 ms window: in the burst each gap is 700, but in the row with a
// pause 1200 - 400 = 800 exceeds it.
test.each<[string, Touch[], string[]]>([
  [
    'a double tap',
    [
      [0, 0, 'Delete'],
      [600, 5, 'Yes'],
    ],
    ['Yes'],
  ],
  [
    'a question that repeats the name of its button',
    [
      [0, 0, 'Delete 1'],
      [600, 5, 'Delete 2'],
    ],
    ['Delete 2'],
  ],
  [
    'a burst, however long',
    [
      [0, 0, 'Delete'],
      [700, 0, 'Yes'],
      [1400, 0, 'Yes'],
      [2100, 0, 'Yes'],
    ],
    ['Yes', 'Yes', 'Yes'],
  ],
  [
    'an answer after a pause',
    [
      [0, 0, 'Delete'],
      [400, 0, 'Yes'],
      [1200, 0, 'Yes'],
    ],
    ['Yes'],
  ],
  [
    'a tap elsewhere',
    [
      [0, 0, 'Delete'],
      [200, 50, 'Yes'],
    ],
    [],
  ],
  [
    'a tap that is meant',
    [
      [0, 0, 'Delete'],
      [900, 0, 'Yes'],
    ],
    [],
  ],
  [
    'the same button again',
    [
      [0, 0, 'Next month'],
      [200, 0, 'Next month'],
    ],
    [],
  ],
  [
    'back through several screens',
    [
      [0, 0, 'Back 1'],
      [200, 0, 'Back 2'],
      [400, 0, 'Menu'],
    ],
    ['Menu'],
  ],
  [
    'a tap after a drag',
    [
      [0, 0, 'List', 200, 40],
      [300, 0, 'Row'],
    ],
    [],
  ],
  [
    'a tap after a drag that began in the place of the last one',
    [
      [0, 0, 'Row'],
      [500, 0, 'List', 200, 40],
      [900, 0, 'Other row'],
    ],
    ['List'],
  ],
  [
    'a tap on what one had tapped already while it was loading',
    [
      [0, 0, 'Loading'],
      [300, 0, 'Row'],
    ],
    [],
  ],
  [
    'a tap after a hold',
    [
      [0, 0, 'Row', 600],
      [700, 0, 'Share'],
    ],
    [],
  ],
])('%s', (_, touches, stray) => {
  expect(strayTouches(touches)).toEqual(stray);
});

// A distance of 20 is within the reach of 30, so only the isUnchanged answer keeps these from
// being stray.
test('neighbours that stay in their places can be pressed as quickly as one likes', () => {
  expect(
    strayTouches(
      [
        [0, 0, 'One'],
        [100, 20, 'Two'],
        [200, 0, 'One'],
      ],
      true,
    ),
  ).toEqual([]);
});

// The window here is 400 ms. The stray tap at 300 restarts it, so the one at 750 comes 450 later
// and counts as first.
test.each<[string, number[], string]>([
  ['a double tap', [300], 'stray'],
  ['a press that is meant', [450], 'first'],
  ['a press after a double tap', [300, 750], 'first'],
])('where a mistaken press does no harm, %s', (_, later, touch) => {
  const taps = createTapHistory<Target<string>>(() => false);
  const tapAt = (at: number, pressed: string) => {
    const judged = taps.begin({ at, x: 0, y: 0, target: targetOf(pressed) });
    taps.end({ at: at + 60, x: 0, y: 0 });
    return judged;
  };
  tapAt(0, 'Attach');
  // Must follow the tap, since accepting one sets the pause back to 750 ms.
  taps.expectNext();
  expect(later.map((at) => tapAt(at, 'Photo')).at(-1)).toBe(touch);
});
