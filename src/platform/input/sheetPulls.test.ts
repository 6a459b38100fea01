/*
 * Sends a `touchstart` and then a `touchmove` to a fake sheet, and checks which moves
 * `preventScrollOnPull` cancels.
 */
import { preventScrollOnPull } from './sheetPulls.web';

class Scroller extends EventTarget {
  parentElement = null;
  constructor(readonly scrollTop = 0) {
    super();
  }
}

// `isAtTop` looks at `scrollTop` only if the target is an `Element`.
Object.assign(globalThis, { Element: Scroller });

test.each<[string, x: number, y: number, scrollTop: number, left: boolean]>([
  ['a pull on a list at its top', 1, 3, 0, true],
  ['a pull on a scrolled list', 1, 3, 50, false],
  ['a swipe up', 0, -3, 0, false],
  ['a swipe to the side', 5, 3, 0, false],
])('%s', (_, clientX, clientY, scrollTop, left) => {
  const sheet = new Scroller();
  const target = { value: new Scroller(scrollTop) };
  preventScrollOnPull(sheet as unknown as HTMLElement);
  // Safari may move the touch along with the finger.
  const finger = { clientX: 0, clientY: 0 };
  const isLeft = (type: string) => {
    const event = new Event(type, { cancelable: true });
    // `dispatchEvent` returns false once a listener has cancelled the event.
    return !sheet.dispatchEvent(
      Object.defineProperties(event, { target, touches: { value: [finger] } }),
    );
  };
  isLeft('touchstart');
  // Changes the very object that `touchstart` carried: a kept reference would show a distance of
  // 0.
  Object.assign(finger, { clientX, clientY });
  expect(isLeft('touchmove')).toBe(left);
});
