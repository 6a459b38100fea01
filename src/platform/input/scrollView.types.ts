import type { ComponentProps, ComponentRef, ReactNode } from 'react';
import type { ScrollView } from 'react-native';

export type ScrollViewHandle = ComponentRef<typeof ScrollView>;

/**
 * A `ScrollView` on which these work in a browser too, where react-native-web ignores them: `onScrollBeginDrag`,
 * `onScrollEndDrag`, `onMomentumScrollEnd`, `snapToInterval` (with `disableIntervalMomentum`) and `contentOffset`.
 */
export type FullScrollViewComponent = (props: ComponentProps<typeof ScrollView>) => ReactNode;
