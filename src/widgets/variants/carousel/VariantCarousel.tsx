import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { inertProps } from '@/platform/accessibility/inertProps';
import { expectNextTap } from '@/platform/input/tapGuard';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { CarouselRow } from './CarouselRow';
import { pageAtOffset } from './paging';

const GAP = 10;
const SHRINK = 0.08;
const FADE = 0.45;

type Props = {
  count: number;
  index: number;
  onIndexChange: (page: number) => void;
  /** The fractional page in view, which the carousel writes on every frame. */
  progress: SharedValue<number>;
  renderSlide: (page: number, width: number) => ReactNode;
};

/** A paging row that fills its parent. */
export function VariantCarousel({ count, index, onIndexChange, progress, renderSlide }: Props) {
  const window = useWindowDimensions();
  const width = Math.min(window.width - 56, 420);

  useAnimatedReaction(
    () => pageAtOffset(progress.get(), 1, count),
    (page, before) => {
      if (before !== null && page !== before) scheduleOnRN(tap);
    },
  );

  function turnTo(page: number) {
    // The one after it comes to lie in the same place, and is often pressed next.
    expectNextTap();
    onIndexChange(page);
  }

  return (
    <View testID="variant-carousel" collapsable={false} style={styles.zone}>
      <CarouselRow
        count={count}
        index={index}
        onIndexChange={onIndexChange}
        progress={progress}
        step={width + GAP}
        gap={GAP}
        inset={(window.width - width) / 2}
      >
        {Array.from({ length: count }, (_, page) => (
          <Slide
            key={page}
            page={page}
            width={width}
            progress={progress}
            onPress={page === index ? undefined : () => turnTo(page)}
          >
            {renderSlide(page, width)}
          </Slide>
        ))}
      </CarouselRow>
    </View>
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
        { translateX: -(SHRINK * delta * width) / 2 },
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
  zone: { flex: 1, justifyContent: 'center' },
});
