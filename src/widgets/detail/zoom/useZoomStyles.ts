/*
 * Turns the zoom's shared values into one animated style per layer. Four derived values (drag,
 * frame, surface and leaving) are worked out once and shared, which keeps the shadow on the
 * container and the page aligned with its close image. `closing` switches the page, card image and
 * controls to other fades, and reduced motion changes those of the backdrop and of a container
 * without a card image.
 */
import { useWindowDimensions } from 'react-native';
import { useAnimatedStyle, useDerivedValue, useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { range } from '@/lib/easing';
import { radii } from '@/ui/tokens/shape';
import type { WidgetDetailTarget } from '../detailStore';
import {
  detailDismissProgress,
  detailInteractiveCornerRadius,
  detailInteractiveScale,
} from '../motion/dismiss';
import { mix } from '../motion/mix';
import {
  detailCloseLayerOpacities,
  detailContainerFillOpacity,
  detailContainerShadowOpacity,
  detailControlOpacity,
  detailLiveSurfaceGeometry,
  detailOpeningSnapshotOpacity,
  detailOpeningUnderlayOpacity,
  detailSnapshotTopOffset,
  detailSourceHandoffOpacity,
} from '../motion/zoomFrames';
import type { ZoomMotion } from './zoomMotion';

const CARD_RADIUS = radii.card;

/** The animated style of each layer of the zoom. */
export function useZoomStyles(
  { frame: card, snapshotUri }: WidgetDetailTarget,
  { position, size, ready, handoff, dismissAxis, dismissTravel }: ZoomMotion,
  { closing, hasCloseSnapshot }: { closing: boolean; hasCloseSnapshot: boolean },
) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const reducedMotion = useReducedMotion();
  const hasCardImage = snapshotUri !== '';

  // `dismissTravel` holds a single distance along the current axis, so it is passed for both
  // directions.
  const drag = useDerivedValue(() =>
    detailDismissProgress(dismissAxis.get(), dismissTravel.get(), dismissTravel.get(), {
      width,
      height,
    }),
  );
  // The top edge follows `position` and the rest follows `size`, so the two can run at different
  // speeds. The larger radius wins, which lets a drag round the corners even at full size, where
  // the zoom's own radius is 0.
  const frame = useDerivedValue(() => ({
    left: mix(card.x, 0, size.get()),
    top: mix(card.y, 0, position.get()),
    width: mix(card.w, width, size.get()),
    height: mix(card.h, height, size.get()),
    borderRadius: Math.max(
      mix(CARD_RADIUS, 0, size.get()),
      detailInteractiveCornerRadius(drag.get()),
    ),
  }));
  // With a card 180 wide, a window 360 wide and a safe area of 50, the start gives scale 0.5 and
  // top -25, which puts the page's scaled inset above the frame. At full size it gives 1 and 0.
  const surface = useDerivedValue(() =>
    detailLiveSurfaceGeometry(position.get(), size.get(), top, card.w, width),
  );
  // With a close image the live page is hidden at once, and the image gives way to the card's
  // between position 0.18 and 0. Without one the live page itself fades out, from 0.72 to 0.45.
  const leaving = useDerivedValue(() =>
    detailCloseLayerOpacities(position.get(), hasCloseSnapshot, hasCardImage),
  );

  return {
    backdrop: useAnimatedStyle(() => ({
      opacity: range(position.get(), 0, reducedMotion ? 1 : 0.26),
    })),
    shadow: useAnimatedStyle(() => ({
      ...frame.get(),
      opacity: detailContainerShadowOpacity(size.get()),
      transform: [
        { translateY: 4 * range(size.get(), 0, 0.18) + 4 * range(size.get(), 0.18, 1) },
        { scale: detailInteractiveScale(drag.get()) * mix(1, 1.012, size.get()) },
      ],
    })),
    container: useAnimatedStyle(() => ({
      ...frame.get(),
      opacity:
        reducedMotion && !hasCardImage
          ? range(position.get(), 0, 0.3)
          : detailSourceHandoffOpacity(handoff.get()),
      transform: [{ scale: detailInteractiveScale(drag.get()) }],
    })),
    fill: useAnimatedStyle(() => ({ opacity: detailContainerFillOpacity(size.get()) })),
    page: useAnimatedStyle(() => {
      // Readiness is passed as 1 because the result is multiplied by `ready` below; passing it
      // here too would apply it twice. Without a card image the page appears by `position`
      // instead.
      const opening = hasCardImage
        ? detailOpeningUnderlayOpacity(size.get(), 1)
        : range(position.get(), 0.12, 0.5);
      // A page that isn't ready stays invisible, during a close as well.
      return {
        opacity: ready.get() * (closing ? leaving.get().detail : opening),
        transform: [{ translateY: surface.get().top }, { scale: surface.get().scale }],
      };
    }),
    cardImage: useAnimatedStyle(() => ({
      opacity: closing
        ? leaving.get().compactSnapshot
        : detailOpeningSnapshotOpacity(size.get(), ready.get()),
      transform: [
        { translateY: detailSnapshotTopOffset(position.get(), top) },
        { scale: frame.get().width / Math.max(1, card.w) },
      ],
    })),
    closeSnapshot: useAnimatedStyle(() => ({
      opacity: closing ? leaving.get().closeSnapshot : 0,
      transform: [{ translateY: surface.get().top }, { scale: surface.get().scale }],
    })),
    closeButton: useAnimatedStyle(() => ({
      top: mix(10, top + 8, position.get()),
      opacity: detailControlOpacity(closing, position.get(), size.get()),
      transform: [
        {
          scale: 0.86 + 0.08 * range(position.get(), 0, 0.2) + 0.06 * range(position.get(), 0.2, 1),
        },
      ],
    })),
    editButton: useAnimatedStyle(() => ({
      opacity: detailControlOpacity(closing, position.get(), size.get()),
    })),
  };
}
