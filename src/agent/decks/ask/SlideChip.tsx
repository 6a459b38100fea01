/*
 * Shows one slide of a deck as a small dark pill, with its picture, its name and a button that
 * takes the pin off. The chip keeps no state: the parent holds the pinned slide and learns of a
 * press through `onUnpin`. Picture and label are both worked out from the same `slide` position,
 * so they can't name different slides.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { AgentDeck } from '@/api/agent/deck';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { showToast } from '@/ui/feedback/toast';
import { CloseIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { disc } from '@/ui/tokens/shape';
import { slideChipLabel, slideImage, type DeckFileSource } from '../deckFiles';
import { SlidePicture } from '../SlidePicture';

/**
 * `slide` counts from 0, as in `deck.slides`. The label adds one, so position 2 reads as slide 3.
 */
type Props = { deck: AgentDeck; source: DeckFileSource; slide: number; onUnpin: () => void };

export function SlideChip({ deck, source, slide, onUnpin }: Props) {
  const t = useT();
  const label = useLocalized(slideChipLabel)(deck, slide);
  // A position outside `deck.slides` gives `slideImage` undefined, and it answers with a null
  // image instead of throwing.
  return (
    <Private style={styles.chip}>
      <SlidePicture image={slideImage(deck.slides[slide], slide, source)} style={styles.thumb} />
      <AppText numberOfLines={1} style={styles.label}>
        {label}
      </AppText>
      <Pressable
        role="button"
        aria-label={t('agent.reviewUnpin')}
        hitSlop={12}
        style={styles.unpin}
        onPress={() => {
          tap();
          // The toast comes after the parent has been told, and doesn't wait for anything the
          // parent may start.
          onUnpin();
          showToast(t('agent.reviewUnpinned'));
        }}
      >
        <CloseIcon size={12} color={colors.card} />
      </Pressable>
    </Private>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 7,
    borderRadius: 17,
    backgroundColor: 'rgba(38, 40, 48, 0.94)',
  },
  thumb: { width: 15, height: 22, borderRadius: 3 },
  label: { flexShrink: 1, fontSize: 13, color: colors.card },
  unpin: {
    ...disc(20),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
  },
});
