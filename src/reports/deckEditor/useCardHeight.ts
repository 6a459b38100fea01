/*
 * Blends two target heights, normal and compact, into one animated value. The targets are computed
 * on render from the window's size, while the blend follows shared values, so the height can move
 * between renders. The result is returned and also copied into the caller's `previewHeight`.
 */
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import {
  Easing,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { reportPreviewHeight } from '../viewer/reportPresentationMotion';

type Inputs = {
  landscape: boolean;
  compact: boolean;
  animated: boolean;
  keyboardProgress: SharedValue<number>;
  /** Kept equal to the card's height, for the viewer. */
  previewHeight: SharedValue<number>;
};

const EASING = Easing.bezier(0.23, 1, 0.32, 1);

/** The slide cards' height: they shrink to make room for the conversation or the keyboard. */
export function useCardHeight({
  landscape,
  compact,
  animated,
  keyboardProgress,
  previewHeight,
}: Inputs) {
  const window = useWindowDimensions();
  const landscapeWidth = landscape ? window.width : undefined;
  const baseHeight = reportPreviewHeight(window.height, false, landscapeWidth);
  const compactHeight = reportPreviewHeight(window.height, true, landscapeWidth);

  // Starts at its final value, so a card that mounts compact doesn't shrink into place; the effect
  // below then animates later changes, or applies them with zero duration when `animated` is
  // false.
  const compactProgress = useSharedValue(compact ? 1 : 0);
  useEffect(() => {
    compactProgress.set(
      withTiming(compact ? 1 : 0, { duration: animated ? 220 : 0, easing: EASING }),
    );
  }, [compact, animated, compactProgress]);

  // The larger progress wins instead of the sum, so an open keyboard in compact mode doesn't
  // shrink the card twice. With heights of 400 and 300 and progresses of 0.5 and 0.2, the result
  // is 400 - 100 * 0.5 = 350.
  const height = useDerivedValue(
    () =>
      baseHeight -
      (baseHeight - compactHeight) * Math.max(compactProgress.get(), keyboardProgress.get()),
  );
  useAnimatedReaction(
    () => height.get(),
    (current) => {
      previewHeight.set(current);
    },
  );

  return { baseHeight, height };
}
