import { screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet, View } from 'react-native';
import type { TestInstance } from 'test-renderer';

const WINDOW = { width: 402, height: 874, scale: 3, fontScale: 1 };
/** There is no layout engine here: a view without a size in its style is as wide as the window and this high. */
const DEFAULT_HEIGHT = 240;
const PASS_MS = 30;

type Measured = (...values: number[]) => void;

/** Answers `measure` calls and sends each new view its `onLayout`; returns how to stop. */
export function installLayout(): () => void {
  Dimensions.set({ window: WINDOW, screen: WINDOW });
  const frame = [0, 0, WINDOW.width, DEFAULT_HEIGHT];
  Object.assign((View as unknown as { prototype: object }).prototype, {
    measure: (done: Measured) => done(...frame, 0, 0),
    measureInWindow: (done: Measured) => done(...frame),
    measureLayout: (_: unknown, done: Measured) => done(...frame),
  });

  const laidOut = new WeakSet<TestInstance>();
  const timer = setInterval(() => {
    if (screen.isDetached) return;
    for (const view of screen.container.queryAll(({ props }) => Boolean(props.onLayout))) {
      if (laidOut.has(view)) continue;
      laidOut.add(view);
      view.props.onLayout({ nativeEvent: { layout: layoutOf(view) }, persist() {} });
    }
  }, PASS_MS);
  return () => clearInterval(timer);
}

function layoutOf({ type, props }: TestInstance) {
  const { width, height } = StyleSheet.flatten(props.style) ?? {};
  const usualHeight = type === 'RCTScrollView' ? WINDOW.height : DEFAULT_HEIGHT;
  return {
    x: 0,
    y: 0,
    width: typeof width === 'number' ? width : WINDOW.width,
    height: typeof height === 'number' ? height : usualHeight,
  };
}
