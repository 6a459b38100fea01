import type { ReactNode, Ref } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

export type MenuAction = {
  /** Reported when the action is picked; its title where there is none. */
  id?: string;
  title: string;
  image?: ImageSourcePropType;
  /** "on" shows a check mark. */
  state?: 'on' | 'off';
  attributes?: { hidden?: boolean; disabled?: boolean; destructive?: boolean };
  subactions?: MenuAction[];
  /** Shows the subactions in place, not in a menu of their own. */
  displayInline?: boolean;
};

export type MenuHandle = { show: () => void };

/** A menu of actions anchored to its children. */
export type MenuViewProps = {
  /** The accessible name of the button that the children make. */
  label: string;
  actions: MenuAction[];
  onPressAction: (event: { nativeEvent: { event: string } }) => void;
  onOpenMenu?: () => void;
  onCloseMenu?: () => void;
  /** Opens by a long press on the children instead of a tap. */
  shouldOpenOnLongPress?: boolean;
  ref?: Ref<MenuHandle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};
