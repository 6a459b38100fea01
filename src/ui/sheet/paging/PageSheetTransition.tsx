/*
 * Animates a sheet from one page to the next while the old page is still mounted. Each render
 * passes the current key and children through `turnTo`, which updates the newest page or adds one
 * and sends the previous one out. Each `SlidingPage` moves from its start to its end offset, and a
 * page that has left removes itself from the list through `onGone`.
 */
import { useEffect, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { FocusArea } from '@/platform/accessibility/focusArea';
import { absoluteFill } from '../../tokens/shape';
import { turnTo, type Page } from './pages';

export const PAGE_SHEET_TRANSITION_MS = 280;
/** Under reduced motion pages fade into each other. */
const FADE_MS = 120;
const EASING = Easing.bezier(0.32, 0.72, 0, 1);

type Props = {
  pageKey: string;
  /** "forward" brings the new page from the right, anything else from the left. */
  direction: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Slides between the pages of a sheet; changes within a page don't animate. */
export function PageSheetTransition({ pageKey, direction, children, style, testID }: Props) {
  const [pages, setPages] = useState<readonly Page[]>([
    { id: 0, key: pageKey, content: children, from: 0, to: 0 },
  ]);
  // The state set here repeats the render with the same props; `turnTo` then returns `pages`
  // itself, which ends the loop.
  const turned = turnTo(pages, { key: pageKey, content: children, direction });
  if (turned !== pages) setPages(turned);

  return (
    <View testID={testID} style={[styles.frame, style]}>
      {turned.map((page) => (
        <SlidingPage
          key={page.id}
          page={page}
          onGone={() => setPages((all) => all.filter(({ id }) => id !== page.id))}
        />
      ))}
    </View>
  );
}

/** Turns true once the page that calls it has had the time to slide in. */
export function useSlidIn(): boolean {
  const [slidIn, setSlidIn] = useState(false);
  useEffect(() => {
    // The extra 20 ms put this just after the slide: 300 ms from mounting.
    const timer = setTimeout(() => setSlidIn(true), PAGE_SHEET_TRANSITION_MS + 20);
    return () => clearTimeout(timer);
  }, []);
  return slidIn;
}

function SlidingPage({ page, onGone }: { page: Page; onGone: () => void }) {
  const { from, to, content } = page;
  const { width } = useWindowDimensions();
  const fades = useReducedMotion();
  // `from` counts only at mounting; later moves start from wherever the page is.
  const place = useSharedValue(from);
  // `onGone` is a new function on every render, and as a direct dependency it would restart the
  // effect below each time.
  const gone = useStableCallback(onGone);

  useEffect(() => {
    // Reanimated would otherwise skip the animation under reduced motion, and the fade has to run.
    const timing = {
      duration: fades ? FADE_MS : PAGE_SHEET_TRANSITION_MS,
      easing: EASING,
      reduceMotion: ReduceMotion.Never,
    };
    place.set(
      withTiming(to, timing, (finished) => {
        // An interrupted animation ends with `finished` false, so only a page that completed its
        // way out is removed. The callback runs on the UI thread, hence the hop back to React's.
        if (finished && to !== 0) scheduleOnRN(gone);
      }),
    );
  }, [place, to, fades, gone]);

  // At place 0.5 and a width of 400, a sliding page sits 200 px to the right; a fading one has
  // opacity 0.5.
  const sliding = useAnimatedStyle(() =>
    fades
      ? { opacity: 1 - Math.abs(place.get()) }
      : { transform: [{ translateX: place.get() * width }] },
  );
  return (
    <Animated.View pointerEvents="box-none" style={[absoluteFill, sliding]}>
      <FocusArea active={to === 0}>{content}</FocusArea>
    </Animated.View>
  );
}

/**
 * Clips the pages that are partly or wholly beside the frame.
 */
const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
