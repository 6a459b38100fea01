import { useEffect, type ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { preventFling } from '../../../platform/input/dragFling';
import { useStableCallback } from '../../../lib/async/stableCallback';
import { inertProps } from '../../../platform/accessibility/inertProps';
import { dropClickAfterDrag } from '../../../platform/input/clickAfterDrag';
import { tap } from '../../../ui/tokens/haptics';
import { SPRING } from '../../../ui/tokens/motion';
import { absoluteFill } from '../../../ui/tokens/shape';
import { pageAtOffset, restingPage } from './paging';

const GAP = 10;
const SHRINK = 0.08;
const FADE = 0.45;
const SWIPE_START = 10;

type Props = {
  count: number;
  index: number;
  onIndexChange: (page: number) => void;
  /** The fractional page in view, which the carousel writes on every frame. */
  progress: SharedValue<number>;
  renderSlide: (page: number, width: number) => ReactNode;
};

/** A paging row that fills its parent. A pan drives it: a browser's scroll view neither snaps nor reports settling. */
export function VariantCarousel({ count, index, onIndexChange, progress, renderSlide }: Props) {
  const window = useWindowDimensions();
  const width = Math.min(window.width - 56, 420);
  const step = width + GAP;
  const grabbedAt = useSharedValue(0);
  /** The page that the carousel rests on or is heading for. */
  const destination = useSharedValue(index);
  const report = useStableCallback(onIndexChange);

  useEffect(() => {
    if (destination.get() === index) return;
    destination.set(index);
    progress.set(withSpring(index, SPRING));
  }, [index, destination, progress]);

  useAnimatedReaction(
    () => pageAtOffset(progress.get(), 1, count),
    (page, before) => {
      if (before !== null && page !== before) scheduleOnRN(tap);
    },
  );

  const swipe = usePanGesture({
    activeOffsetX: [-SWIPE_START, SWIPE_START],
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
      const page = restingPage(progress.get(), -velocityX / step, count);
      destination.set(page);
      progress.set(withSpring(page, SPRING));
      scheduleOnRN(report, page);
    },
  });

  return (
    <GestureDetector gesture={swipe}>
      <View testID="variant-carousel" collapsable={false} style={styles.zone}>
        <View style={[styles.row, { marginLeft: (window.width - width) / 2, width: count * step }]}>
          {Array.from({ length: count }, (_, page) => (
            <Slide
              key={page}
              page={page}
              width={width}
              progress={progress}
              onPress={page === index ? undefined : () => onIndexChange(page)}
            >
              {renderSlide(page, width)}
            </Slide>
          ))}
        </View>
      </View>
    </GestureDetector>
  );
}

type SlideProps = {
  page: number;
  width: number;
  progress: SharedValue<number>;
  /** Given to the neighbours of the slide in view, whose content then takes no touches. */
  onPress?: () => void;
  children: ReactNode;
};

function Slide({ page, width, progress, onPress, children }: SlideProps) {
  const placed = useAnimatedStyle(() => {
    const delta = Math.max(-1, Math.min(1, page - progress.get()));
    return {
      opacity: 1 - FADE * Math.abs(delta),
      transform: [
        { translateX: -progress.get() * (width + GAP) - (SHRINK * delta * width) / 2 },
        { scale: 1 - SHRINK * Math.abs(delta) },
      ],
    };
  });
  return (
    <Animated.View style={[{ width }, placed]}>
      <View collapsable={false} {...(onPress ? inertProps : null)}>
        {children}
      </View>
      {/* Screen readers and keyboards turn pages with the pager. */}
      {onPress && <Pressable aria-hidden tabIndex={-1} style={absoluteFill} onPress={onPress} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  zone: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: GAP },
});
