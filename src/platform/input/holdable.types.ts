import type { ComponentProps, ReactNode } from 'react';
import type { Pressable } from 'react-native';

export type HoldableProps = ComponentProps<typeof Pressable>;

/** A `Pressable` whose `onLongPress` has a way in without a finger: in a browser, a right click and the menu key. */
export type HoldableComponent = (props: HoldableProps) => ReactNode;
