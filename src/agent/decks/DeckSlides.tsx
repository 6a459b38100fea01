/*
 * Shows the slides of a deck as pictures to tap. Each tap calls the same callback without saying
 * which slide was hit, so the deck opens as a whole. The orientation decides between one wide
 * picture and a strip that scrolls sideways.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { AgentDeck } from '@/api/agent/deck';
import { useT } from '@/i18n/translate';
import { FullScrollView } from '@/platform/input/scrollView';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { shownSlides, slideImage, type DeckFileSource } from './deckFiles';
import { SlidePicture } from './SlidePicture';

const THUMB = { width: 104, height: 185 };
/**
 * Used for both the space between thumbnails and the snapping step, 104 + 8 = 112. If the two
 * differed, each further slide would stop a little more out of place.
 */
const GAP = 8;

type Props = { deck: AgentDeck; source: DeckFileSource; onOpen: () => void };

/** The cover of a landscape deck, or a strip of all slides of a portrait one. */
export function DeckSlides({ deck, source, onOpen }: Props) {
  const t = useT();
  const landscape = deck.orientation === 'landscape';
  // The position belongs to the slide and selects its picture, while the number read aloud is
  // counted from 1 within the list shown here. An undefined end makes slice keep the whole list.
  const slides = shownSlides(deck)
    .slice(0, landscape ? 1 : undefined)
    .map(({ slide, position }, index) => (
      <Pressable
        key={position}
        role="button"
        aria-label={t('agent.deckSlideA11y', { n: index + 1 })}
        onPress={onOpen}
      >
        <SlidePicture
          image={slideImage(slide, position, source)}
          style={[styles.slide, landscape ? styles.cover : THUMB]}
          loading={<Skeleton borderRadius={0} style={absoluteFill} />}
        />
      </Pressable>
    ));
  // Leaves out the padded container as well, so a deck without slides adds no empty box to the
  // card.
  if (slides.length === 0) return null;
  if (landscape) return <View style={styles.inset}>{slides}</View>;
  return (
    <FullScrollView
      horizontal
      snapToInterval={THUMB.width + GAP}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.inset}
    >
      <View style={styles.strip}>{slides}</View>
    </FullScrollView>
  );
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  strip: { flexDirection: 'row', gap: GAP },
  slide: {
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.line,
  },
  cover: { aspectRatio: 16 / 9 },
});
