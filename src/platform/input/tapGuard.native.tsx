import { useEffect } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type HostInstance } from 'react-native';
import type { TapGuarding } from './tapGuard.types';
import { createTapHistory, DOUBLE_TAP_MS, type Press, type Target } from './tapHistory';

type NativeTarget = Target<HostInstance> & {
  element: HostInstance;
  frame: { x: number; y: number; width: number; height: number };
  /** Where the finger went down in the frame. */
  inside: { x: number; y: number };
};

/** A finger that only taps again stays within this distance. */
const SAME_SPOT = 10;

const taps = createTapHistory<NativeTarget>(isUnchanged);
let strayAt = -Infinity;

export const expectNextTap: TapGuarding['expectNextTap'] = taps.expectNext;

/** Android reports a change after the touch has ended, but TalkBack makes one without any touch. */
export const isStrayTouch: TapGuarding['isStrayTouch'] = () =>
  performance.now() - strayAt < DOUBLE_TAP_MS;

export const TapGuard: TapGuarding['TapGuard'] = ({ getRepeatable, children }) => {
  useEffect(() => taps.allowRepeats(getRepeatable), [getRepeatable]);
  return (
    <View
      style={styles.fill}
      // Taking the touch over keeps it from every button below, those in a modal's own window included.
      onStartShouldSetResponderCapture={takesOver}
      onResponderStart={leaveToNativeViews}
      onTouchEndCapture={(event) => taps.end(placeOf(event))}
      onTouchCancelCapture={() => taps.end()}
    >
      {children}
    </View>
  );
};

function takesOver(event: GestureResponderEvent): boolean {
  // A second finger begins no tap.
  const target = event.nativeEvent.touches.length === 1 ? targetOf(event) : null;
  if (!target) return false;
  const stray = taps.begin({ ...placeOf(event), target }) === 'stray';
  strayAt = stray ? performance.now() : -Infinity;
  return stray && target.name !== null;
}

/** Android keeps a responder's touches from the native views in it, but this finger may have come to scroll. */
function leaveToNativeViews({ currentTarget }: GestureResponderEvent) {
  const node = (currentTarget as unknown as Instance).__internalInstanceHandle?.stateNode?.node;
  const { nativeFabricUIManager } = globalThis as Fabric;
  if (node) nativeFabricUIManager?.setIsJSResponder(node, false, false);
}

function placeOf({ nativeEvent: { timestamp, pageX, pageY } }: GestureResponderEvent) {
  return { at: timestamp, x: pageX, y: pageY };
}

function targetOf({ target: touched, nativeEvent }: GestureResponderEvent): NativeTarget | null {
  if (!touched || typeof touched === 'number') return null;
  const control = closestControl(touched);
  const element = control ?? touched;
  const name = control && String(propsOf(control).accessibilityLabel ?? control.textContent);
  const frame = element.getBoundingClientRect();
  // Animations make both frames wrong, but by the same distance.
  const within = touched.getBoundingClientRect();
  const inside = {
    x: within.x - frame.x + nativeEvent.locationX,
    y: within.y - frame.y + nativeEvent.locationY,
  };
  return { element, name, frame, inside };
}

/** The nearest element around another, or itself, that is pressed: by a press, or by a gesture. */
function closestControl(from: HostInstance): HostInstance | null {
  let element: HostInstance | null = from;
  while (element) {
    const { onClick, accessibilityActions } = propsOf(element);
    if (onClick || accessibilityActions) return element;
    element = element.parentElement as HostInstance | null;
  }
  return null;
}

/** React Native gives no other access to them. Without them nothing is a control, and no press is dropped. */
function propsOf(element: HostInstance): Record<string, unknown> {
  const { __internalInstanceHandle: handle } = element as unknown as Instance;
  return handle?.stateNode?.canonical?.currentProps ?? {};
}

type Instance = {
  __internalInstanceHandle?: {
    stateNode?: { node?: object; canonical?: { currentProps?: Record<string, unknown> } };
  };
};

type Fabric = {
  nativeFabricUIManager?: {
    setIsJSResponder(node: object, isResponder: boolean, blocksNative: boolean): void;
  };
};

/** What was pressed is still in its place, and the finger now hits its neighbour. */
function isUnchanged(last: Press<NativeTarget>, next: Press<NativeTarget>): boolean {
  const { element, frame, inside } = last.target;
  const { x, y } = element.getBoundingClientRect();
  if (!element.isConnected || x !== frame.x || y !== frame.y) return false;
  if (element.contains(next.target.element)) return true;
  const moved = { x: next.x - last.x, y: next.y - last.y };
  const leaves =
    !isWithin(inside.x + moved.x, frame.width) || !isWithin(inside.y + moved.y, frame.height);
  return leaves && Math.hypot(moved.x, moved.y) > SAME_SPOT;
}

const isWithin = (place: number, length: number) => place >= 0 && place <= length;

const styles = StyleSheet.create({ fill: { flex: 1 } });
