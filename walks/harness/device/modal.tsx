import { createElement, type Context } from 'react';
import type { ModalProps } from 'react-native';

const GestureRootContext = jest.requireActual<{ default: Context<boolean> }>(
  '../../../node_modules/react-native-gesture-handler/src/GestureHandlerRootViewContext',
).default;

/** On Android a modal is a window of its own: the gesture root around it doesn't reach inside. */
export default function Modal({ visible = true, children, ...props }: ModalProps) {
  if (!visible) return null;
  const content = <GestureRootContext value={false}>{children}</GestureRootContext>;
  return createElement('Modal', props, content);
}
