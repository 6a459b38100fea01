import { createContext, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { createStore, type Store } from '@/lib/state/store';

const STEP_PX = 500;

/** How far the surrounding scroll view has scrolled, in coarse steps. */
export const ScrollTopContext = createContext<Store<number> | null>(null);

/** For a scroll view: the value of its `ScrollTopContext`, and what keeps it current. */
export function useScrollTop() {
  const [scrollTop] = useState(() => createStore(0));
  return {
    scrollTop,
    followScroll({ nativeEvent: { contentOffset } }: { nativeEvent: NativeScrollEvent }) {
      scrollTop.set(Math.round(contentOffset.y / STEP_PX) * STEP_PX);
    },
  };
}
