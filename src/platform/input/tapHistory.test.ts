import { createTapHistory } from './tapHistory';

/** At, then x, what is pressed, how long it is held and how far it is dragged. */
type Touch = [at: number, x: number, target: string, held?: number, dragged?: number];

function strayTouches(touches: Touch[], isUnchanged = false): string[] {
  const taps = createTapHistory<string>({
    isSame: (one, other) => one === other,
    isUnchanged: () => isUnchanged,
  });
  return touches.flatMap(([at, x, target, held = 60, dragged = 0]) => {
    const stray = taps.begin({ at, x, y: 0, target });
    taps.end({ at: at + held, x: x + dragged, y: 0 });
    return stray ? [target] : [];
  });
}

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
      [0, 0, 'Back'],
      [200, 0, 'Back'],
    ],
    [],
  ],
  [
    'an impatient finger',
    [
      [0, 0, 'Delete'],
      [400, 0, 'Yes'],
      [800, 0, 'Yes'],
    ],
    ['Yes'],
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

test('neighbours that stay in their places can be pressed as quickly as one likes', () => {
  expect(
    strayTouches(
      [
        [0, 0, '1'],
        [100, 20, '2'],
        [200, 0, '1'],
      ],
      true,
    ),
  ).toEqual([]);
});

test('the next tap may be expected', () => {
  const taps = createTapHistory<string>({ isSame: () => false, isUnchanged: () => false });
  taps.begin({ at: 0, x: 0, y: 0, target: 'Stop' });
  taps.forget();
  taps.end({ at: 60, x: 0, y: 0 });
  expect(taps.begin({ at: 300, x: 0, y: 0, target: 'Send' })).toBe(false);
});
