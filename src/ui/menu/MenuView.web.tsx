/*
 * Shows the menu in a modal window, placed by the measured rectangle of its trigger. Opening waits
 * for that measurement, and a pick then either swaps in the subactions or closes the menu and
 * reports the id. The rectangle is kept with the rows, so a submenu appears at the same anchor.
 */
import { useImperativeHandle, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import { ModalWindow } from '@/platform/display/modalWindow';
import { Holdable } from '@/platform/input/holdable';
import { measureWindowRect, type WindowRect } from './measureWindowRect';
import { MenuBackdrop } from './MenuBackdrop';
import { menuItems, type ActionItem } from './menuItems';
import { MenuPanel } from './MenuPanel';
import type { MenuViewProps } from './MenuView.types';
import { useMenuState } from './useMenuState';

export function MenuView(props: MenuViewProps) {
  const { actions, onPressAction, shouldOpenOnLongPress = false } = props;
  const trigger = useRef<ComponentRef<typeof View>>(null);
  const { menu, open, replace, close } = useMenuState<{
    anchor: WindowRect;
    items: ActionItem[];
  }>(props);

  function show() {
    // Rows are built from the actions at the time of opening, so a later change of the prop
    // doesn't reach an open menu. A trigger without a size gets no callback, and nothing opens.
    measureWindowRect(trigger.current, (anchor) => open({ anchor, items: menuItems(actions) }));
  }
  useImperativeHandle(props.ref, () => ({ show }));

  function pick(anchor: WindowRect, { id, subactions }: ActionItem) {
    if (subactions) {
      // Calling open here would do nothing, as the menu is already open; replace also leaves
      // onOpenMenu uncalled.
      replace({ anchor, items: menuItems(subactions) });
      return;
    }
    close();
    onPressAction({ nativeEvent: { event: id } });
  }

  // The panel's key is its first row's id, so a submenu that starts with another id mounts a new
  // panel, which grows in again.
  return (
    <View ref={trigger} style={props.style} testID={props.testID}>
      <Holdable
        role="button"
        aria-label={props.label}
        onPress={shouldOpenOnLongPress ? undefined : show}
        onLongPress={shouldOpenOnLongPress ? show : undefined}
      >
        {props.children}
      </Holdable>
      {menu && (
        <ModalWindow onBack={close}>
          <MenuBackdrop onPress={close} />
          <MenuPanel
            key={menu.items[0]?.id}
            anchor={menu.anchor}
            items={menu.items}
            onPick={(item) => pick(menu.anchor, item)}
          />
        </ModalWindow>
      )}
    </View>
  );
}
