/** Stands in for the Jetpack Compose views of a menu, which have no mock of their own. */
import { createContext, use, type ReactNode } from 'react';
import { Pressable, Text, View, type ColorValue } from 'react-native';

type Slot = { children: ReactNode };
const Fragment = ({ children }: Slot) => children;
/**
 * False by default, so items rendered outside a `DropdownMenu` stay hidden.
 */
const IsExpanded = createContext(false);

export const Icon = () => null;
export const HorizontalDivider = () => <Text>|</Text>;
export const useMaterialColors = () => ({ error: '#BA1A1A' });

export function Host({ children, seedColor }: Slot & { seedColor?: ColorValue }) {
  return (
    <View testID="compose-host" style={{ backgroundColor: seedColor }}>
      {children}
    </View>
  );
}

export function DropdownMenu({ expanded = false, children }: Slot & { expanded?: boolean }) {
  return <IsExpanded value={expanded}>{children}</IsExpanded>;
}
// Reads the state of the nearest menu above it. A closed menu leaves its items out of the tree
// altogether, so a test can't find or press them before `expanded` is true.
DropdownMenu.Items = ({ children }: Slot) => (use(IsExpanded) ? children : null);

type ItemProps = Slot & {
  enabled?: boolean;
  elementColors?: { textColor?: ColorValue };
  onClick?: () => void;
};

/**
 * `enabled` has no default here: an item that omits it is disabled and ignores presses.
 */
export function DropdownMenuItem({ enabled, elementColors, onClick, children }: ItemProps) {
  return (
    <Pressable role="menuitem" disabled={!enabled} onPress={onClick}>
      <Text style={{ color: elementColors?.textColor }}>{children}</Text>
    </Pressable>
  );
}
// The item's slots are pass-throughs, so a label lands directly inside the `Text` above and takes
// its colour.
Object.assign(DropdownMenuItem, { Text: Fragment, LeadingIcon: Fragment, TrailingIcon: Fragment });

export { Fragment as Text };
