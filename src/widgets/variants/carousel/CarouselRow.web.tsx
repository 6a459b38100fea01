/*
 * Moves a row of pages with a pan gesture, with progress as the one source of its position: the
 * row is drawn at minus progress times step. The gesture writes progress as the finger moves and
 * on release springs it to a resting page, which is then reported to the parent. An index changed
 * from outside takes the same spring.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { dropClickAfterDrag } from '@/platform/input/clickAfterDrag';
import { preventFling } from '@/platform/input/dragFling';
import { SPRING } from '@/ui/tokens/motion';
import type { CarouselRowProps } from './CarouselRow.types';
import { restingPage } from './paging';

const SWIPE_START = 10;

/** A pan drives it: a browser's scroll view would swallow the touches of the pages' frames. */
export function CarouselRow(props: CarouselRowProps) {
  const { count, index, onIndexChange, progress, step, gap, inset, children } = props;
  const grabbedAt = useSharedValue(0);
  /** The page that the row rests on or is heading for. */
  const destination = useSharedValue(index);
  const report = useStableCallback(onIndexChange);

  useEffect(() => {
    // A swipe stores its page before reporting it, so the index that comes back does not restart
    // the spring.
    if (destination.get() === index) return;
    destination.set(index);
    progress.set(withSpring(index, SPRING));
  }, [index, destination, progress]);

  const swipe = usePanGesture({
    activeOffsetX: [-SWIPE_START, SWIPE_START],
    // A running spring must stop first, or it would go on moving the row under the finger. Adding
    // the distance already travelled avoids a jump: from page 1 with a step of 400 and a
    // translation of -10, the grab point is 0.975, and the first update gives 0.975 + 0.025 = 1.
    onActivate: ({ translationX }) => {
      scheduleOnRN(preventFling);
      cancelAnimation(progress);
      grabbedAt.set(progress.get() + translationX / step);
      scheduleOnRN(dropClickAfterDrag);
    },
    onUpdate: ({ translationX }) => {
      progress.set(Math.max(0, Math.min(count - 1, grabbedAt.get() - translationX / step)));
    },
    onDeactivate: ({ velocityX }) => {
      // The sign flips because a swipe to the left leads to higher pages.
      const page = restingPage(progress.get(), -velocityX / step, count);
      destination.set(page);
      progress.set(withSpring(page, SPRING));
      scheduleOnRN(report, page);
    },
  });
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: -progress.get() * step }],
  }));

  return (
    <GestureDetector gesture={swipe}>
      <View collapsable={false} style={styles.zone}>
        <Animated.View style={[styles.row, { gap, marginLeft: inset, width: count * step }, moved]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  zone: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
});
