/*
 * Turns a pan gesture that activates after a long press into the grip's callbacks. Touch down
 * reports a touch, activation ends it and picks up, and updates then report the distance from the
 * pick-up point.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import type { GripProps } from './grip.types';

export function Grip(props: GripProps) {
  const { enabled, holdMs, onTouch, onPickUp, onDrag, onRelease, ...view } = props;
  /** The finger's position at pick-up. The view moves with it, so local coordinates are useless. */
  const heldAt = useRef(0);
  const gesture = usePanGesture({
    enabled,
    activateAfterLongPress: holdMs,
    runOnJS: true,
    onBegin: () => onTouch(true),
    onActivate: ({ absoluteY }) => {
      heldAt.current = absoluteY;
      onTouch(false);
      onPickUp();
    },
    onUpdate: ({ absoluteY }) => onDrag(absoluteY - heldAt.current),
    onDeactivate: onRelease,
    // Also runs when the hold never activated, so a touch that became a scroll is taken back too.
    onFinalize: () => onTouch(false),
  });
  return (
    <GestureDetector gesture={gesture}>
      <View accessible role="button" {...view} />
    </GestureDetector>
  );
}
