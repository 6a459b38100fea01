/*
 * Renders a menu as plain pressables, so that a walk can open it and choose by title. The `open`
 * state decides whether the rows exist: a press on the wrapped child or `show()` through the ref
 * sets it, and a pick clears it.
 */
import { useImperativeHandle, useState } from 'react';
import { Pressable, Text } from 'react-native';
import type { MenuViewProps } from '../../../src/ui/menu/MenuView.types';

/** Android's dropdown menu: press what it wraps, then the title of an action. */
export function MenuView({
  ref,
  actions,
  shouldOpenOnLongPress,
  children,
  ...props
}: MenuViewProps) {
  const [open, setOpen] = useState(false);
  function show() {
    setOpen(true);
    props.onOpenMenu?.();
  }
  // `onCloseMenu` comes last, after the action's handler. An action without an id is reported by
  // its title.
  function pick(event: string) {
    setOpen(false);
    props.onPressAction({ nativeEvent: { event } });
    props.onCloseMenu?.();
  }
  useImperativeHandle(ref, () => ({ show }));

  // A submenu gives way to its own actions: A and B, where B holds B1 and B2, become A, B1, B2.
  // `hidden` is then checked on these rows.
  const rows = actions
    .flatMap((action) => action.subactions ?? action)
    .filter(({ attributes }) => !attributes?.hidden);
  return (
    <>
      <Pressable
        accessible={false}
        {...{ [shouldOpenOnLongPress ? 'onLongPress' : 'onPress']: show }}
      >
        {children}
      </Pressable>
      {open &&
        rows.map(({ id, title, attributes }) => (
          <Pressable
            key={id ?? title}
            role="menuitem"
            disabled={attributes?.disabled}
            onPress={() => pick(id ?? title)}
          >
            <Text>{title}</Text>
          </Pressable>
        ))}
    </>
  );
}
