/*
 * Flies a copy of a slide between the feed, at progress 0, and the editor's card, at progress 1.
 * One animated style works out position, scale and opacity from shared values, so scrolling or a
 * resized card moves the copy without a React render.
 */
import { Image, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { absoluteFill } from '@/ui/tokens/shape';
import type { PresentationMotion } from '../viewer/reportPresentationMotion';
import { viewerColors } from '../viewer/viewerColors';
import { feedGeometry } from './feedGeometry';

type Props = {
  uri: string;
  index: number;
  /** Of the window. */
  width: number;
  feedTop: SharedValue<number>;
  scrollOffset: SharedValue<number>;
  editorTop: number;
  motion: PresentationMotion;
};

/** A slide on its way between its place in the feed and its card in the editor; invisible at both ends. */
export function LandscapePageTransition(props: Props) {
  const { uri, index, width, feedTop, scrollOffset, editorTop } = props;
  const { progress, previewHeight, activeIndex } = props.motion;
  const { pageWidth, slideHeight, entryHeight } = feedGeometry(width);
  const distance = index - activeIndex;
  // Counts any slide beyond the direct neighbours as one step away, so side cards shrink by 5
  // percent at the most.
  const aside = Math.min(1, Math.abs(distance));

  const flying = useAnimatedStyle(() => {
    const share = progress.get();
    const cardHeight = previewHeight.get() * (1 - aside * 0.05);
    const start = feedTop.get() - scrollOffset.get() + index * entryHeight;
    // Scaling leaves the centre in place, so this is the top at which both centres meet: editorTop
    // 100, a card 400 high and a slide 200 high give 200.
    const end = editorTop + cardHeight / 2 - slideHeight / 2;
    // The active slide stays opaque up to 0.82 and is at half by 0.91; a neighbour also loses up
    // to 38 percent on the way.
    const opacity = (1 - Math.max(0, (share - 0.82) / 0.18)) * (1 - share * aside * 0.38);
    return {
      opacity: share <= 0 || share >= 1 ? 0 : opacity,
      transform: [
        { translateX: share * distance * ((previewHeight.get() * 16) / 9 + 16) },
        { translateY: start + share * (end - start) },
        { scale: 1 + share * (cardHeight / slideHeight - 1) },
      ],
    };
  });

  const box = { left: (width - pageWidth) / 2, width: pageWidth, height: slideHeight };
  return (
    <Animated.View style={[styles.slide, box, flying]}>
      <Image source={{ uri }} resizeMode="contain" fadeDuration={0} style={absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slide: {
    position: 'absolute',
    top: 0,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: viewerColors.slide,
  },
});
