import { render, screen } from '@testing-library/react-native';
import { TapGuard as AndroidTapGuard } from './tapGuard.native';
import { TapGuard } from './tapGuard.web';

const getRepeatable = () => [];
const listeners: Record<string, (event: object) => void> = {};

class Control {
  constructor(readonly textContent: string) {}
  closest = () => this;
  getAttribute = () => null;
}

function isDropped(pointerId: number, target: Control): boolean {
  const preventDefault = jest.fn();
  const event = { pointerId, target, detail: 1, preventDefault, stopImmediatePropagation() {} };
  listeners.click!(event);
  return preventDefault.mock.calls.length > 0;
}

test('a busy browser sends a click only after the next touch', async () => {
  Object.assign(globalThis, {
    Element: Control,
    addEventListener: (type: string, listener: (event: object) => void) =>
      (listeners[type] = listener),
  });
  await render(<TapGuard getRepeatable={getRepeatable}>{null}</TapGuard>);
  const [first, second, answer] = ['First', 'Second', 'Yes'].map((text) => new Control(text));
  const touch = (pointerId: number, target: Control) =>
    listeners.pointerdown!({
      pointerId,
      target,
      isPrimary: true,
      clientX: 100 * pointerId,
      clientY: 0,
    });

  touch(1, first!);
  touch(2, second!);
  expect(isDropped(1, first!)).toBe(false);
  // The first click has put something else under the second finger.
  expect(isDropped(2, answer!)).toBe(true);
});

test('on Android, a finger whose press is dropped can still scroll', async () => {
  const setIsJSResponder = jest.fn();
  Object.assign(globalThis, { nativeFabricUIManager: { setIsJSResponder } });
  await render(<AndroidTapGuard getRepeatable={getRepeatable}>{null}</AndroidTapGuard>);
  const node = {};
  const currentTarget = { __internalInstanceHandle: { stateNode: { node } } };
  screen.root!.props.onResponderStart({ currentTarget });
  expect(setIsJSResponder).toHaveBeenCalledWith(node, false, false);
});
