/*
 * Lays the slides out as a row of cards and turns gestures into selecting, opening, reordering and
 * leaving. The gestures and the cards share the values of `useCarouselValues` on the UI thread,
 * while React holds the deck's real order and the selected index. Two effects carry React's side
 * into those values, and `onSelect` and `commitOrder` carry a finished gesture back. A drop shows
 * its new order at once; if it is refused or no longer fits the deck, `revert` restores the deck's
 * order.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, useCompetingGestures } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, withSpring, type DerivedValue } from 'react-native-reanimated';
import type { ReportEditorSlide } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { useStableCallback } from '@/lib/async/stableCallback';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { slideCacheKey, slideUrl } from '../../deck';
import {
  reportSlideAspectRatio,
  SETTLE,
  type EditorTransition,
} from '../../viewer/reportPresentationMotion';
import { useCarouselValues } from './carouselValues';
import { Slide } from './Slide';
import { dropOutcome } from './slideOrder';
import { useBrowseGesture } from './useBrowseGesture';
import { useDismissGesture } from './useDismissGesture';
import { useReorderGesture } from './useReorderGesture';

type Props = {
  /** In the order to show. */
  slides: ReportEditorSlide[];
  revision: number;
  attachment: NotificationAttachment;
  /**
   * A place in `slides`, counted from 0, as are the positions given to `onSelect` and `onOpen`.
   */
  selectedIndex: number;
  /** The cards' height at full size, and at present. */
  baseHeight: number;
  height: DerivedValue<number>;
  active: boolean;
  busy: boolean;
  transition: EditorTransition;
  onSelect: (position: number) => void;
  onOpen: (position: number) => void;
  onDismiss: () => void;
  /** Resolves with whether the new order was accepted. */
  onReorder: (ids: string[]) => Promise<boolean>;
};

/** The deck's slides as cards: swipe to browse, tap to open, drag down to leave, hold to reorder. */
export function ReportEditorCarousel(props: Props) {
  const { slides, revision, attachment, selectedIndex, baseHeight, height, active, onSelect } =
    props;
  const { width } = useWindowDimensions();
  const aspectRatio = reportSlideAspectRatio(attachment.orientation);
  const ids = slides.map(({ id }) => id);
  const values = useCarouselValues(ids, selectedIndex, height, aspectRatio);
  const { position, destination, order, dragging, dragged } = values;
  // Most readers never open the editor behind their report, and its pictures weigh more than the report.
  const [wasOpened, setWasOpened] = useState(active);
  // Setting state during render makes React render again before the children do, so the pictures
  // are requested in the same pass that opens the editor. The flag never goes back to false, so
  // closing the editor keeps them.
  if (active && !wasOpened) setWasOpened(true);

  // A swipe sets `destination` before it reports its selection, so its own change ends at the
  // first line and its release spring keeps its speed. A selection from elsewhere springs there,
  // or jumps when the editor is hidden.
  useEffect(() => {
    if (destination.get() === selectedIndex) return;
    destination.set(selectedIndex);
    position.set(active ? withSpring(selectedIndex, SETTLE) : selectedIndex);
  }, [selectedIndex, active, destination, position]);

  // During a drag the finger owns `order`, and writing the deck's order then would throw the
  // lifted card back.
  useEffect(() => {
    if (!dragging.get()) order.set(ids);
  }, [ids, dragging, order]);

  /** Takes the deck's own order again, with this slide or the selected one in the centre. */
  const revert = useStableCallback((slideId?: string) => {
    // No id comes from a cancelled drag, which returns to the selected slide. A refused drop
    // passes the lifted id; if that slide has left the deck, `indexOf` gives -1 and the first
    // place is taken.
    const place = slideId === undefined ? selectedIndex : Math.max(0, ids.indexOf(slideId));
    order.set(ids);
    destination.set(place);
    position.set(withSpring(place, SETTLE));
  });

  // With `ids` a, b, c and a dropped as b, a, c, this selects 0, a's place in the deck's order,
  // and then offers the new order to `onReorder`. An unchanged drop ends early with nothing to
  // restore. A stale one skips `onReorder` and goes straight to the revert.
  async function commitOrder(dropped: string[], liftedId: string) {
    onSelect(Math.max(0, ids.indexOf(liftedId)));
    const outcome = dropOutcome(dropped, ids);
    if (outcome === 'unchanged') return;
    if (outcome === 'moved' && (await props.onReorder(dropped))) return;
    // After the next render, which takes back the optimistic order.
    setTimeout(revert, 0, liftedId);
  }

  // The first gesture to activate cancels the others: holding still lifts a card, moving sideways
  // browses, moving down dismisses.
  const gesture = useCompetingGestures(
    useReorderGesture(values, {
      enabled: active && !props.busy && slides.length > 1,
      width,
      onDrop: (dropped, liftedId) => void commitOrder(dropped, liftedId),
      onCancel: revert,
    }),
    useBrowseGesture(values, { enabled: active, count: slides.length, onSelect }),
    useDismissGesture(values, {
      enabled: active,
      transition: props.transition,
      onDismiss: props.onDismiss,
    }),
  );
  const sized = useAnimatedStyle(() => ({ height: height.get() + 12 }));

  const cardWidth = baseHeight * aspectRatio;
  // Every card gets this same centred box and is moved from it by transforms. With a width of 390,
  // a `baseHeight` of 400 and a ratio of 0.5625, the card is 225 wide and starts at 82.5.
  const box = { left: (width - cardWidth) / 2, width: cardWidth, height: baseHeight };
  // Cards ask for their pictures in this order.
  const nearestFirst = slides
    .map((slide, place) => ({ slide, place }))
    .sort((a, b) => Math.abs(a.place - selectedIndex) - Math.abs(b.place - selectedIndex));

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        testID="report-carousel"
        style={[styles.carousel, sized]}
        {...PRIVATE_VIEW_PROPS}
      >
        {nearestFirst.map(({ slide, place }) => {
          // The picture follows the slide's own `index` in this revision, not the place where it
          // is shown. A slide with index 4 that was moved to the front still loads slide number 5.
          const target = { slideNumber: slide.index + 1, revision };
          return (
            <Slide
              key={slide.id}
              slide={slide}
              place={place}
              url={slideUrl(attachment, target)}
              cacheKey={slideCacheKey(attachment, target)}
              isWanted={wasOpened}
              box={box}
              height={height}
              values={values}
              onPress={() => {
                // A press can also end a pan. `dragged` stays set until the next touch begins, so
                // the release of a swipe opens nothing.
                if (!dragged.get()) props.onOpen(place);
              }}
            />
          );
        })}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ carousel: { overflow: 'hidden' } });
