import { useImperativeHandle, useRef, useState, type ComponentRef } from 'react';
import { Pressable, View } from 'react-native';
import { ModalWindow } from '../../platform/display/modalWindow';
import { measureWindowRect, type WindowRect } from './measureWindowRect';
import { MenuBackdrop } from './MenuBackdrop';
import { menuItems, type ActionItem } from './menuItems';
import { MenuPanel } from './MenuPanel';
import type { MenuViewProps } from './MenuView.types';

export function MenuView(props: MenuViewProps) {
  const { actions, onPressAction, onOpenMenu, onCloseMenu, shouldOpenOnLongPress = false } = props;
  const trigger = useRef<ComponentRef<typeof View>>(null);
  const [menu, setMenu] = useState<{ anchor: WindowRect; items: ActionItem[] } | null>(null);

  // A ref, because the second of two quick presses comes before the re-render.
  const isOpen = useRef(false);

  function open() {
    measureWindowRect(trigger.current, (anchor) => {
      if (isOpen.current) return;
      isOpen.current = true;
      setMenu({ anchor, items: menuItems(actions) });
      onOpenMenu?.();
    });
  }
  useImperativeHandle(props.ref, () => ({ show: open }));

  function close() {
    if (!isOpen.current) return;
    isOpen.current = false;
    setMenu(null);
    onCloseMenu?.();
  }

  function pick(anchor: WindowRect, { id, subactions }: ActionItem) {
    if (subactions) {
      setMenu({ anchor, items: menuItems(subactions) });
      return;
    }
    close();
    onPressAction({ nativeEvent: { event: id } });
  }

  return (
    <View ref={trigger} style={props.style} testID={props.testID}>
      <Pressable
        onPress={shouldOpenOnLongPress ? undefined : open}
        onLongPress={shouldOpenOnLongPress ? open : undefined}
      >
        {props.children}
      </Pressable>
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
