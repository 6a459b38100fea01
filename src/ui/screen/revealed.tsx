import { createContext, use, useRef, type ComponentRef, type ReactNode } from 'react';
import {
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';

type ScrollHandle = ComponentRef<typeof ScrollView>;

/** Kept free under what is scrolled into view. */
export const END_SPACE = 24;

export const RevealContext = createContext<(layout: LayoutRectangle) => void>(() => {});

/**
 * A direct child of a form's content that scrolls into view as it appears or grows: in a long form it would go
 * unseen.
 */
export function Revealed({ children }: { children: ReactNode }) {
  const reveal = use(RevealContext);
  const height = useRef(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        // Android also tells when rows above it come or go, and the user may be busy with those.
        if (layout.height !== height.current) reveal(layout);
        height.current = layout.height;
      }}
    >
      {children}
    </View>
  );
}

/** For a scroll view that provides `RevealContext`. Its first `top` px lie under a header. */
export function useReveal(top = 0) {
  const view = useRef<ScrollHandle>(null);
  const viewport = useRef({ offset: 0, height: 0 });

  return {
    ref(current: ScrollHandle | null) {
      view.current = current;
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      viewport.current.height = nativeEvent.layout.height;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      viewport.current.offset = nativeEvent.contentOffset.y;
    },
    reveal({ y: start, height: length }: LayoutRectangle) {
      const { offset, height } = viewport.current;
      const y = Math.min(start - top, start + length + END_SPACE - height);
      if (height > 0 && y > offset) view.current?.scrollTo({ y });
    },
  };
}
