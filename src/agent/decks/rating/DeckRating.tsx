/*
 * Covers its parent with a dark screen that has two stages, chosen by `stars`. Before a pick, the
 * first slide shrinks into a card while the texts, the stars and the close button appear in turn.
 * After it, `RatingTalk` takes over with the same `pick`, so the rating can still be changed. The
 * caller holds the rating: `pick` only reports it, and the stage changes when the new `stars`
 * comes back as a prop.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { Appear } from './Appear';
import { askStoreReview } from './askStoreReview';
import { COVER_TOP, DISSOLVE_MS, RATING_BACKGROUND, RatingCover } from './RatingCover';
import { RatingTalk } from './RatingTalk';
import { Stars } from './Stars';

type Props = {
  /**
   * With null the cover is still drawn, as a plain card without a picture.
   */
  coverUri: string | null;
  slides: number;
  /** Null before the first pick. */
  stars: number | null;
  /** The agent's ready-made replies. */
  options: readonly string[];
  /**
   * Used twice: as padding here and in the cover's reckoning of the screen's centre. Both need the
   * same number, or the cover starts off centre.
   */
  topInset: number;
  onRate: (stars: number) => void;
  /**
   * Gets the rating along with the text, so the caller needn't look it up.
   */
  onReply: (text: string, stars: number) => void;
  onAllGood: () => void;
  onReplay: () => void;
  onClose: () => void;
};

/** Ends a release's story: asks for stars, then for what to change. */
export function DeckRating({
  coverUri,
  slides,
  stars,
  options,
  topInset,
  onRate,
  onReply,
  onAllGood,
  onReplay,
  onClose,
}: Props) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();

  function pick(picked: number) {
    tap();
    onRate(picked);
    // Not awaited, so the talk opens without waiting for the store. Dropping the promise is fine
    // because `askStoreReview` catches its own errors, and picking five stars again is held back
    // by its own time limit.
    if (picked === 5) void askStoreReview();
  }

  // The backdrop lies outside the choice of stage, so it fades in once and stays when the rating
  // arrives. The delays add up to 540, 620, 700 and 800 ms, which places each entry within the
  // cover's shrinking, from 240 to 1000 ms.
  return (
    <View style={[styles.overlay, { paddingTop: topInset }]}>
      <Appear duration={DISSOLVE_MS} style={styles.backdrop} />
      {stars ? (
        <RatingTalk
          stars={stars}
          options={options}
          onPick={pick}
          onReply={onReply}
          onAllGood={onAllGood}
        />
      ) : (
        <View style={[styles.column, { paddingBottom: bottom + 18 }]}>
          <RatingCover uri={coverUri} topInset={topInset} onReplay={onReplay} />
          <Appear rises delay={DISSOLVE_MS + 300}>
            <AppText style={styles.viewed}>{t('agent.rateViewed', { n: slides })}</AppText>
          </Appear>
          <Appear rises delay={DISSOLVE_MS + 380}>
            <AppText role="heading" style={styles.title}>
              {t('agent.rateAsk')}
            </AppText>
          </Appear>
          <Appear rises delay={DISSOLVE_MS + 460}>
            <Stars value={null} size={46} gap={8} onPick={pick} />
          </Appear>
          <Appear delay={DISSOLVE_MS + 560} style={styles.foot}>
            <Pressable
              role="button"
              style={styles.close}
              onPress={() => {
                tap();
                onClose();
              }}
            >
              <AppText style={styles.closeLabel}>{t('common.close')}</AppText>
            </Pressable>
          </Appear>
        </View>
      )}
    </View>
  );
}

/**
 * `column` must start with `COVER_TOP`, because the cover counts on that gap. The automatic top
 * margin of `foot` takes up the height left over and pushes the close button to the bottom.
 */
const styles = StyleSheet.create({
  overlay: { ...absoluteFill, overflow: 'hidden' },
  backdrop: { ...absoluteFill, backgroundColor: RATING_BACKGROUND },
  column: { flex: 1, alignItems: 'center', paddingTop: COVER_TOP, paddingHorizontal: 28 },
  viewed: { marginTop: 12, fontSize: 13, color: 'rgba(255, 255, 255, 0.55)' },
  title: {
    marginTop: 28,
    marginBottom: 20,
    fontFamily: fonts.bodySemi,
    fontSize: 24,
    textAlign: 'center',
    color: colors.card,
  },
  foot: { alignSelf: 'stretch', marginTop: 'auto' },
  close: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  closeLabel: { fontFamily: fonts.bodySemi, fontSize: 16, color: colors.card },
});
