/*
 * Draws one segment of the story's progress bar. Segments before the active one are filled, later
 * ones show the bare track, and the active one grows with the timer. Its growth is read from
 * shared values inside an animated style, so it moves without a React render for each frame.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { SlideTimer } from './useSlideTimer';

type Props = { index: number; activeIndex: number; timer: SlideTimer; ink: string };

/** The bar of one slide. */
export function StoryProgress({ index, activeIndex, timer, ink }: Props) {
  // `ink` has to be a six-digit hex colour, since `28` is appended as its alpha: 40 of 255, about
  // 16%.
  return (
    <View
      testID={`story-progress-${index + 1}`}
      style={[styles.track, { backgroundColor: `${ink}28` }]}
    >
      {index < activeIndex && <View style={[styles.fill, { backgroundColor: ink }]} />}
      {index === activeIndex && <ActiveStoryFill index={index} timer={timer} ink={ink} />}
    </View>
  );
}

function ActiveStoryFill({ index, timer, ink }: Omit<Props, 'activeIndex'>) {
  const { progress, timedSlide } = timer;
  // For a frame after a step the timer still holds the previous slide's share.
  const grown = useAnimatedStyle(() => ({
    transform: [{ scaleX: timedSlide.get() === index ? progress.get() : 0 }],
  }));
  return <Animated.View style={[styles.fill, { backgroundColor: ink }, grown]} />;
}

/**
 * Scaling from the left edge makes a share of 0.25 cover the left quarter of the track.
 */
const styles = StyleSheet.create({
  track: { flex: 1, height: 2, borderRadius: 1, overflow: 'hidden' },
  fill: { flex: 1, transformOrigin: 'left' },
});
