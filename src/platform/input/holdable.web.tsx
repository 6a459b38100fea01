/*
 * Gives a Pressable that has a long press a context menu handler too, which runs the same
 * callback.
 */
import type { PointerEvent } from 'react';
import { Pressable, type GestureResponderEvent } from 'react-native';
import type { HoldableComponent, HoldableProps } from './holdable.types';

export const Holdable: HoldableComponent = (props) => {
  const { onLongPress } = props;
  if (!onLongPress) return <Pressable {...props} />;
  const menuKey = {
    onContextMenu(event: PointerEvent) {
      // Done for touch as well, so that the browser's own menu stays shut under a held finger.
      event.preventDefault();
      // A finger that holds still is a long press already.
      if (event.nativeEvent.pointerType !== 'touch')
        onLongPress(event as unknown as GestureResponderEvent);
    },
  } as HoldableProps;
  return <Pressable {...props} {...menuKey} />;
};
