import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet } from 'react-native';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import type { TestInstance } from 'test-renderer';
import { moveFinger, tapOn, waitWithFinger } from './device/touch';
import { see, topModal, type Target } from './screen';

const LONG_PRESS_MS = 700;

/**
 * Waits until the target is there and enabled, then taps it in no time. `userEvent` would hold the finger down for
 * 130 ms of real time, in which a busy machine turns the tap into a long press, or the button unmounts.
 */
export async function press(target: Target) {
  const view = await pressable(target);
  moveFinger();
  await tap(view);
}

/** Taps the place of the last press again, `gap` ms after it; the target has come to lie there. */
export async function pressAgain(target: Target, gap: number) {
  const view = await pressable(target);
  waitWithFinger(gap);
  await tap(view);
}

async function pressable(target: Target): Promise<TestInstance> {
  const view = pressableAround(await see(target, isPressable))!;
  // TalkBack speaks any label, if only as a part of the button around it.
  expect(screen.queryAllByLabelText(/^ph-no-capture/)).toEqual([]);
  return view;
}

const tap = (view: TestInstance) =>
  act(() =>
    tapOn(view, (event) => {
      const { props } = view;
      if (props.onPress) return void props.onPress(event);
      if (props.onChange) return void props.onChange({ nativeEvent: { value: !props.on } });
      props.onResponderGrant(event);
      props.onResponderRelease(event);
    }),
  );

export async function longPress(target: Target) {
  await userEvent.longPress(await see(target, isPressable), { duration: LONG_PRESS_MS });
}

/** Turns a wheel by one step, as TalkBack does. */
export async function turn(target: Target, actionName: 'increment' | 'decrement') {
  const wheel = await see(target, ({ props }) => props.onAccessibilityAction !== undefined);
  await fireEvent(wheel, 'accessibilityAction', { nativeEvent: { actionName } });
}

/** Replaces the text of a field, found by its label or placeholder. */
export async function fill(target: Target, text: string) {
  await fireEvent.changeText(await see(target, isField), text);
}

/** The keyboard's action key. */
export async function submit(target: Target) {
  const field = await see(target, isField);
  await fireEvent(field, 'submitEditing', { nativeEvent: { text: field.props.value } });
}

/** Android's back key. An open sheet gets it as `onRequestClose`, and `BackHandler` never hears of it. */
export async function back() {
  const modal = topModal();
  await act(() =>
    modal ? modal.props.onRequestClose() : DeviceEventEmitter.emit('hardwareBackPress'),
  );
}

/** Plays the pan gesture of the nearest `GestureDetector` around the target. */
export async function drag(target: Target, { x = 0, y = 0 }) {
  const element = await see(target, (match) => gestureAround(match) !== undefined);
  const gesture = createGestureController(gestureAround(element));
  const start = { translationX: 0, translationY: 0, absoluteX: 0, absoluteY: 0 };
  const end = { translationX: x, translationY: y, absoluteX: x, absoluteY: y };
  await act(() => gesture.begin(start));
  await act(() => gesture.activate(start));
  await act(() => gesture.update(end));
  await act(() => gesture.end({ ...end, velocityX: 0, velocityY: 0 }));
}

function pressableAround(element: TestInstance | null): TestInstance | null {
  if (!element || element.type === 'Modal') return null;
  const { onStartShouldSetResponder, onPress } = element.props;
  return onStartShouldSetResponder || onPress ? element : pressableAround(element.parent);
}

function isPressable(element: TestInstance): boolean {
  const pressable = pressableAround(element);
  if (!pressable || ignoresTouches(pressable)) return false;
  const { accessibilityState, onStartShouldSetResponder } = pressable.props;
  return !accessibilityState?.disabled && onStartShouldSetResponder?.() !== false;
}

function ignoresTouches(element: TestInstance | null): boolean {
  if (!element || element.type === 'Modal') return false;
  const { pointerEvents = StyleSheet.flatten(element.props.style)?.pointerEvents } = element.props;
  return pointerEvents === 'none' || ignoresTouches(element.parent);
}

function isField({ type, props }: TestInstance): boolean {
  return type === 'TextInput' && props.editable !== false;
}

function gestureAround(element: TestInstance) {
  let fiber = element.unstable_fiber;
  while (fiber && !fiber.memoizedProps?.gesture) fiber = fiber.return;
  // A labelled button may hold its detector instead.
  return (fiber ?? element.unstable_fiber?.child)?.memoizedProps?.gesture;
}
