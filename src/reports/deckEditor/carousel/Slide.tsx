/*
 * Draws one slide as a card and places it from the carousel's shared values. The card follows its
 * id in `order` through its own animated `slot`, and its distance from `position` decides its
 * offset, size and opacity. While it is lifted, the finger's `liftX` and `liftY` take over. The
 * picture loads on its own, with a spinner while waiting and a retry button after a failure.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type DerivedValue,
} from 'react-native-reanimated';
import type { ReportEditorSlide } from '@/api/assistant/reportEditor';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { absoluteFill } from '@/ui/tokens/shape';
import { loadPresentationImage } from '../../files/presentationFiles';
import { useSlidePicture } from '../../files/useSlidePicture';
import { SETTLE } from '../../viewer/reportPresentationMotion';
import { ViewerButton } from '../../viewer/ViewerButton';
import { viewerColors } from '../../viewer/viewerColors';
import type { CarouselValues } from './carouselValues';

type Props = {
  slide: ReportEditorSlide;
  place: number;
  url: string;
  cacheKey: string;
  /** Whether to load the picture. */
  isWanted: boolean;
  /** The card's box at full size. */
  box: { left: number; width: number; height: number };
  height: DerivedValue<number>;
  values: CarouselValues;
  onPress: () => void;
};

/** One card of the carousel. It moves by transforms alone. */
export function Slide({
  slide: { id, title },
  place,
  url,
  cacheKey,
  isWanted,
  box,
  height,
  values,
  onPress,
}: Props) {
  const t = useT();
  const { position, stride, order, lifted, liftX, liftY } = values;
  // A null key holds the loading back until the picture is wanted.
  const { uri, failed, markBroken, retry } = useSlidePicture(isWanted ? cacheKey : null, () =>
    loadPresentationImage(url, cacheKey),
  );

  // `place` is only the starting value. Later moves arrive through `order`, so neighbours make
  // room during a drag without a React render.
  const slot = useSharedValue(place);
  useAnimatedReaction(
    () => order.get().indexOf(id),
    (current, previous) => {
      // -1 means that `order` doesn't hold this slide at the moment; the card then keeps its slot
      // instead of flying to a place before the first.
      if (current !== -1 && current !== previous) slot.set(withSpring(current, SETTLE));
    },
  );

  const baseHeight = box.height;
  // With a slot of 3 and a position of 2.5, the distance is 0.5: the card sits half a stride to
  // the right, with opacity 0.81 and 0.975 of the current size. `aside` is capped at 1, so cards
  // further off all have opacity 0.62 and scale 0.95.
  const placed = useAnimatedStyle(() => {
    const size = height.get() / baseHeight;
    const distance = slot.get() - position.get();
    const aside = Math.min(1, Math.abs(distance));
    // The slot keeps following `order` under a lifted card. After a drop the deck centres on that
    // slot while the lift offsets spring to 0, so the card is already in place when `lifted` is
    // cleared.
    const isLifted = lifted.get() === id;
    return {
      zIndex: isLifted ? 20 : 0,
      opacity: isLifted ? 1 : 1 - 0.38 * aside,
      transform: [
        { translateX: isLifted ? liftX.get() : distance * stride.get() },
        { translateY: isLifted ? liftY.get() : 0 },
        { scale: size * (isLifted ? 1.03 : 1 - 0.05 * aside) },
      ],
    };
  });

  // The retry button is a sibling of the `Pressable`, not its child, so pressing it loads the
  // picture again without opening the slide.
  return (
    <Animated.View style={[styles.card, box, placed]}>
      <Pressable role="button" aria-label={title} onPress={onPress} style={absoluteFill}>
        <View style={styles.picture}>
          {uri && (
            <Image
              source={{ uri }}
              resizeMode="contain"
              fadeDuration={0}
              onError={markBroken}
              style={absoluteFill}
            />
          )}
          {!uri && !failed && <RainbowSpinner size={20} tone="light" />}
        </View>
      </Pressable>
      {failed && (
        <ViewerButton label={t('notif.presentationRetrySlide')} onPress={retry}>
          <AppText style={styles.retry}>{t('notif.presentationRetry')}</AppText>
        </ViewerButton>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    transformOrigin: 'top',
    backgroundColor: viewerColors.slide,
  },
  // A browser would offer to save or drag a held image.
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  retry: { paddingHorizontal: 16, color: viewerColors.accent },
});
