/*
 * Draws the pages in a native horizontal scroll view that snaps at every step. The parent's index
 * and the scroll position drive each other: a changed index scrolls the view, and a finished swipe
 * reports its page. Both paths write the destination ref, which keeps one from answering the
 * other.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import type { CarouselRowProps } from './CarouselRow.types';
import { pageAtOffset } from './paging';

export function CarouselRow(props: CarouselRowProps) {
  const { count, index, onIndexChange, progress, step, gap, inset, children } = props;
  const view = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  /** The page that the view rests on or is heading for. */
  const destination = useRef(index);

  // Android jumps to every new offset, which would cut the animation short.
  const [start] = useState({ x: index * step, y: 0 });

  useEffect(() => {
    // After a swipe, settle has already stored the page that the parent now hands back, so no
    // second scroll starts.
    if (destination.current === index) return;
    destination.current = index;
    view.current?.scrollTo({ x: index * step, animated: true });
  }, [index, step]);

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    progress.set(contentOffset.x / step);
  });

  // Runs when the drag ends and again when the momentum ends; the second call reports nothing if
  // the page is the same. With a step of 330, an offset of 500 is 1.52 pages, which rounds to page
  // 2.
  function settle({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const page = pageAtOffset(nativeEvent.contentOffset.x, step, count);
    if (page === destination.current) return;
    destination.current = page;
    onIndexChange(page);
  }

  return (
    <Animated.ScrollView
      ref={view}
      horizontal
      snapToInterval={step}
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentOffset={start}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onScrollEndDrag={settle}
      onMomentumScrollEnd={settle}
      style={styles.view}
      contentContainerStyle={[styles.row, { gap, paddingHorizontal: inset }]}
    >
      {children}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  view: { flexGrow: 0 },
  // The padding leaves room for the pages' shadows.
  row: { alignItems: 'flex-start', paddingVertical: 14 },
});
