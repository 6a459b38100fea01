import type { ComponentRef, Ref } from 'react';
import type { View, ViewProps } from 'react-native';

export type Size = { width: number; height: number };

/**
 * Props for a `View` that report its size at mount and whenever it changes. For views that mount during a scroll:
 * in a browser `onLayout` also works out a position, by measuring every ancestor twice.
 */
export type UseSizeProps = (
  onSize: (size: Size) => void,
) => Pick<ViewProps, 'onLayout'> & { ref?: Ref<ComponentRef<typeof View>> };
