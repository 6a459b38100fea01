import type { ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** Pages side by side, of which a swipe moves on to the next one. */
export type CarouselRowProps = {
  count: number;
  index: number;
  onIndexChange: (page: number) => void;
  /** The fractional page in view, written on every frame. */
  progress: SharedValue<number>;
  /** From one page's left edge to the next one's. */
  step: number;
  gap: number;
  /** Centres the page in view. */
  inset: number;
  children: ReactNode;
};
