import { useDerivedValue, useSharedValue, type DerivedValue } from 'react-native-reanimated';
import { CARD_GAP } from './slideOrder';

export type CarouselValues = ReturnType<typeof useCarouselValues>;

/** The state that the carousel's gestures and cards share on the UI thread. */
export function useCarouselValues(
  ids: string[],
  selectedIndex: number,
  height: DerivedValue<number>,
  aspectRatio: number,
) {
  return {
    /** The slide position at the centre; 2.5 is halfway between the third and the fourth. */
    position: useSharedValue(selectedIndex),
    /** The whole position that `position` settles on. */
    destination: useSharedValue(selectedIndex),
    /** From the centre of one card to the next. */
    stride: useDerivedValue(() => height.get() * aspectRatio + CARD_GAP),
    /** The slide ids as shown. A reorder drag owns it; afterwards the deck's order wins again. */
    order: useSharedValue(ids),
    lifted: useSharedValue<string | null>(null),
    liftX: useSharedValue(0),
    liftY: useSharedValue(0),
    /** A reorder drag runs. */
    dragging: useSharedValue(false),
    /** A pan has activated since the finger went down, so its release opens nothing. */
    dragged: useSharedValue(false),
  };
}
