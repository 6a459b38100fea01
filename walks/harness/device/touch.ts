import { screen } from '@testing-library/react-native';
import type { TestInstance } from 'test-renderer';

/** Where and when the finger touches. Each press has a place of its own, unless it is to hit the last one's. */
const finger = { x: 0, at: 0 };

export function moveFinger() {
  finger.x += 100;
  finger.at = Math.max(Date.now(), finger.at + 1);
}

export const waitWithFinger = (ms: number) => (finger.at += ms);

/** What a tap does on a device, unless an ancestor takes the touch over; `act` is what the view itself does. */
export function tapOn(view: TestInstance, act: (event: object) => void) {
  const place = { locationX: 5, locationY: 5, pageX: finger.x, pageY: 0 };
  const event = {
    nativeEvent: { ...place, touches: [place], changedTouches: [place], timestamp: finger.at },
    target: elementOf(view),
    currentTarget: { measure() {} },
    persist() {},
    preventDefault() {},
    stopPropagation() {},
  };
  const path = pathTo(view);
  const isTaken = path.some(({ props }) => props.onStartShouldSetResponderCapture?.(event));
  // Android's own switch turns all the same.
  if (!isTaken || view.type === 'AndroidSwitch') act(event);
  for (const { props } of path) props.onTouchEndCapture?.(event);
}

function pathTo(view: TestInstance): TestInstance[] {
  return [...(view.parent ? pathTo(view.parent) : []), view];
}

const elements = new WeakMap<TestInstance, object>();
const views = new WeakMap<object, TestInstance>();

/** Stands in for the element that React Native names as an event's target. */
function elementOf(view: TestInstance): object {
  const known = elements.get(view);
  if (known) return known;
  const canonical = {
    get currentProps() {
      return view.props;
    },
  };
  const element = {
    __internalInstanceHandle: { stateNode: { canonical } },
    get parentElement() {
      return view.parent && elementOf(view.parent);
    },
    get textContent() {
      return textOf(view);
    },
    get isConnected() {
      return pathTo(view)[0] === screen.container;
    },
    contains: (other: object) => pathTo(views.get(other)!).includes(view),
    getBoundingClientRect: () => ({ x: 0, y: 0, width: 10, height: 10 }),
  };
  elements.set(view, element);
  views.set(element, view);
  return element;
}

const textOf = (view: TestInstance | string): string =>
  typeof view === 'string' ? view : view.children.map(textOf).join('');
