/*
 * Drives the browser's `TapGuard` without a DOM: `openPage` catches its window listeners, and
 * `pressOn` and `isDropped` call them with hand-made events. The guard's waiting presses and tap
 * history belong to its module and outlive a test, so the later browser tests start at time stamps
 * 10,000 apart. The last test renders the Android guard instead and calls its responder handler
 * directly.
 */
import { render, screen } from '@testing-library/react-native';
import { TapGuard as AndroidTapGuard } from './tapGuard.native';
import { TapGuard } from './tapGuard.web';

const getRepeatable = () => [];
const listeners: Record<string, (event: object) => void> = {};

/**
 * Answers any selector with itself, so it is a control and also its own dialog. Two of them
 * therefore never read the same, even with equal texts.
 */
class Control {
  constructor(readonly textContent: string) {}
  closest = () => this;
  getAttribute = () => null;
}

async function openPage() {
  // With the clock at 0, `onClick` accepts a press at its own time stamp, not at a later time.
  jest.spyOn(performance, 'now').mockReturnValue(0);
  Object.assign(globalThis, {
    Element: Control,
    document: { elementFromPoint: () => null },
    // A new page overwrites the listeners of the one before.
    addEventListener: (type: string, listener: (event: object) => void) =>
      (listeners[type] = listener),
  });
  await render(<TapGuard getRepeatable={getRepeatable}>{null}</TapGuard>);
}

function pressOn(target: Control, pointer: object) {
  // A touch that is judged stray needs a `preventDefault` in `pointer`, since `onPointerDown`
  // calls it.
  listeners.pointerdown!({ target, isPrimary: true, clientY: 0, ...pointer });
}

function isDropped(target: Control, click: object): boolean {
  const preventDefault = jest.fn();
  // If neither the click nor the presses have a `pointerId`, undefined matches undefined and the
  // newest such press is taken.
  listeners.click!({ target, preventDefault, stopImmediatePropagation() {}, ...click });
  return preventDefault.mock.calls.length > 0;
}

test('a busy browser sends a click only after the next touch', async () => {
  await openPage();
  const [first, second, answer] = ['First', 'Second', 'Yes'].map((text) => new Control(text));
  pressOn(first!, { pointerId: 1, clientX: 100 });
  pressOn(second!, { pointerId: 2, clientX: 200 });
  // The id has to pick the older press. The newest one is the second finger's, whose target is
  // another control.
  expect(isDropped(first!, { pointerId: 1, detail: 1 })).toBe(false);
  // The first click has put something else under the second finger.
  expect(isDropped(answer!, { pointerId: 2, detail: 1 })).toBe(true);
});

test('a mouse can click again and again on what its last click has opened', async () => {
  await openPage();
  const mouse = { pointerId: 1, pointerType: 'mouse', clientX: 0 };
  const [opener, next] = ['Choose a date', 'Next month'].map((text) => new Control(text));
  const clicks = [
    [opener!, 0, 1],
    [next!, 600, 1],
    [next!, 800, 2],
    [next!, 1000, 3],
  ] as const;
  // The clicks with a `detail` of 1 return before they can be dropped; only those at 800 and 1000
  // reach `isMeant`.
  const dropped = clicks.map(([control, timeStamp, detail]) => {
    pressOn(control, { ...mouse, timeStamp });
    return isDropped(control, { pointerId: 1, detail });
  });
  expect(dropped).toEqual([false, false, false, false]);
});

/** Text or a picture, which nobody can press. */
const plain = () => Object.assign(new Control(''), { closest: () => null });

test('a finger just beside a button presses it in Safari, but a second tap answers no question', async () => {
  await openPage();
  const dropped = ['Delete', 'Yes'].map((name, index) => {
    // The touch is on what surrounds the button, and only the click goes to the button.
    const around = plain();
    // The touched element is still found at this point, so `onClick` makes the clicked button the
    // target of the press.
    document.elementFromPoint = () => around as unknown as Element;
    pressOn(around, { clientX: 0, timeStamp: 10_000 + index * 300, preventDefault() {} });
    return isDropped(new Control(name), { detail: 1 });
  });
  expect(dropped).toEqual([false, true]);
});

test('a finger on a picture that closes at the touch presses nothing behind it', async () => {
  await openPage();
  pressOn(plain(), { clientX: 0, timeStamp: 20_000 });
  // `elementFromPoint` finds null instead of the picture, so the press keeps its nameless target,
  // which the button doesn't match.
  expect(isDropped(new Control('Delete'), { detail: 1 })).toBe(true);
});

test('a row can be pressed right after a tap that stopped the list and so brought no click', async () => {
  await openPage();
  const [passing, row] = ['Monday', 'Tuesday'].map((text) => new Control(text));
  pressOn(passing!, { clientX: 0, timeStamp: 30_000 });
  // The first press has had no click and so was never accepted; 300 ms later this one still counts
  // as meant.
  pressOn(row!, { clientX: 0, timeStamp: 30_300, preventDefault() {} });
  expect(isDropped(row!, { detail: 1 })).toBe(false);
});

test('a second tap answers no question, although the finger slips or rests a little', async () => {
  await openPage();
  const dropped = ['Delete', 'Yes', 'Yes'].map((name, index) => {
    const button = new Control(name);
    // The touches begin 700 ms apart, but a finger that rests for 490 ms lifts only 210 ms before
    // the next one lands.
    const timeStamp = 40_000 + index * 700;
    pressOn(button, { clientX: 0, timeStamp, preventDefault() {} });
    // Browsers allow a tap more than this.
    const lifted = { isPrimary: true, clientX: 12, clientY: 0, timeStamp: timeStamp + 490 };
    listeners.pointerup?.(lifted);
    return isDropped(button, { detail: 1 });
  });
  expect(dropped).toEqual([false, true, true]);
});

test('a finger that went down before a late click presses nothing that this click brings', async () => {
  await openPage();
  const [next, successor] = ['Continue', 'Create'].map((text) => new Control(text));
  pressOn(next!, { clientX: 0, timeStamp: 50_000 });
  // The click is handled 1,000 ms after its touch, so the press may be accepted at a time later
  // than 50,000: at 51,000 less `DOUBLE_TAP_MS`. The next touch, at 50,900, went down before this
  // click was handled.
  jest.spyOn(performance, 'now').mockReturnValue(51_000);
  expect(isDropped(next!, { detail: 1 })).toBe(false);
  pressOn(successor!, { clientX: 0, timeStamp: 50_900, preventDefault() {} });
  expect(isDropped(successor!, { detail: 1 })).toBe(true);
});

test('on Android, a finger whose press is dropped can still scroll', async () => {
  const setIsJSResponder = jest.fn();
  Object.assign(globalThis, { nativeFabricUIManager: { setIsJSResponder } });
  await render(<AndroidTapGuard getRepeatable={getRepeatable}>{null}</AndroidTapGuard>);
  const node = {};
  // This is the path on which `leaveToNativeViews` looks for the node; without one it calls
  // nothing.
  const currentTarget = { __internalInstanceHandle: { stateNode: { node } } };
  screen.root!.props.onResponderStart({ currentTarget });
  expect(setIsJSResponder).toHaveBeenCalledWith(node, false, false);
});
