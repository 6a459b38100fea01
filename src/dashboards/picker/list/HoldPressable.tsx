/*
 * Makes a button of Holdable that gives a haptic tap on press and on hold. Hold and layout
 * callbacks get the view's frame in the window, measured through the ref.
 */
import { useRef, type ComponentRef } from 'react';
import { type PressableProps, type View } from 'react-native';
import { Holdable } from '@/platform/input/holdable';
import { HOLD_MS } from '@/ui/menu/HoldMenu';
import { measureWindowRect, type WindowRect } from '@/ui/menu/measureWindowRect';
import { tap } from '@/ui/tokens/haptics';

export type HoldProps = {
  onPress?: () => void;
  /** Gets the view's frame, to anchor a menu to. */
  onHold?: (frame: WindowRect) => void;
  /** Gets it when the view has been laid out. */
  onPlaced?: (frame: WindowRect) => void;
};

export function HoldPressable({
  onPress,
  onHold,
  onPlaced,
  ...props
}: Omit<PressableProps, 'onPress'> & HoldProps) {
  const view = useRef<ComponentRef<typeof View>>(null);

  function press() {
    tap();
    onPress?.();
  }

  // Measuring answers through a callback, so the tap and onHold wait until the frame is known.
  function hold() {
    measureWindowRect(view.current, (frame) => {
      tap();
      onHold?.(frame);
    });
  }

  // The caller's props are spread first, so the role, delay and handlers set here win over them.
  return (
    <Holdable
      {...props}
      ref={view}
      role="button"
      delayLongPress={HOLD_MS}
      onPress={press}
      onLayout={onPlaced && (() => measureWindowRect(view.current, onPlaced))}
      onLongPress={onHold && hold}
    />
  );
}
