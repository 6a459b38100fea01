/*
 * Shows a review from its first question to its result: a header, the progress, a row for each
 * question and, once all is complete, what can be done with the edits. `reviewSummary` supplies
 * the counts and says when the review is complete. The ending then depends on where the edits
 * went. Those collected in an assignment's change get `ChangeCard` and `RebuildToday`, while
 * without an assignment a chip asks for a rebuild through `onAsk`.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import type { DeckReviewRecord } from '@/api/agent/deck';
import { fmtDateFull } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Chip } from '@/ui/controls/Chip';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { OnlyYouNote } from '../../assignment/cards/OnlyYouNote';
import type { DeckFileSource } from '../deckFiles';
import { ChangeCard } from './ChangeCard';
import { RebuildToday } from './RebuildToday';
import { ReviewRow } from './ReviewRow';
import { reviewDoneLine, reviewSummary } from './reviewSummary';
import { SlideThumb } from './SlideThumb';

type Props = {
  review: DeckReviewRecord;
  orgId: string;
  dialogId: string | null;
  source: DeckFileSource;
  /**
   * Gets the finished, translated request as its text.
   */
  onAsk: (text: string) => void;
  onShowChange: (changeId: string, dialogId: string) => void;
};

/** The questions asked during one opening of a deck, and what came of them. */
export function DeckReview({ review, orgId, dialogId, source, onAsk, onShowChange }: Props) {
  const t = useT();
  const date = useLocalized(fmtDateFull);
  const doneLine = useLocalized(reviewDoneLine);
  // `deck` may be missing. The date line is then left out, the thumbnails get no file id and the
  // rebuild request uses a general title.
  const { deck, items, assignment_id: assignmentId } = review;
  const { total: n, done, edits, complete } = reviewSummary(review);
  // Exists only when there are both an assignment and a change. It is shaped as props, so that
  // `ChangeCard` and `RebuildToday` are given the same three ids.
  const change =
    assignmentId && review.change ? { orgId, assignmentId, changeId: review.change.id } : null;
  // Stays null while an assignment has no change yet, so its rows don't point to a card that isn't
  // there. Rows of a review without an assignment get a different note below.
  const cardNote = change ? t('agent.reviewEditInCard') : null;

  // An item's `slide.n` counts from 1, so slide 3 takes `deck.slides[2]`, and `deck.slides` holds
  // file ids here. The check on `n` keeps a review without questions from dividing 0 by 0; with 3
  // of 4 done the share is 0.75. The rebuild chip also needs at least one edit, as there would be
  // nothing to rebuild for otherwise.
  return (
    <View style={styles.stack}>
      <Private style={styles.card}>
        <View style={styles.head}>
          <SlideThumb fileId={deck?.slides[0]} n={1} width={28} source={source} />
          <View style={styles.texts}>
            <AppText style={styles.title}>{t('agent.reviewTitle')}</AppText>
            {deck && (
              <AppText style={styles.note}>
                {t('agent.reviewMeta', { date: date(deck.at), n })}
              </AppText>
            )}
          </View>
        </View>
        <OnlyYouNote
          dialogId={dialogId}
          text={t('agent.sharedReviewPrivate')}
          style={styles.onlyYou}
        />
        {!complete && <Progress share={n > 0 ? done / n : 0} />}
        <AppText style={styles.note}>
          {complete ? doneLine(review) : t('agent.reviewProgress', { done, n })}
        </AppText>
        {items.map((item) => (
          <ReviewRow
            key={item.id}
            item={item}
            slideFileId={item.slide ? deck?.slides[item.slide.n - 1] : undefined}
            editNote={assignmentId ? cardNote : t('agent.reviewEditOnRebuild')}
            source={source}
          />
        ))}
        {complete && change && (
          <ChangeCard {...change} edits={edits} dialogId={dialogId} onShowChange={onShowChange} />
        )}
      </Private>
      <View style={styles.chips}>
        {complete && change && <RebuildToday {...change} />}
        {complete && !assignmentId && edits > 0 && (
          <Chip
            label={t('agent.reviewRebuild')}
            onPress={() =>
              onAsk(
                t('agent.reviewRebuildAsk', { title: deck?.title || t('notif.presentationTitle') }),
              )
            }
          />
        )}
      </View>
    </View>
  );
}

/**
 * `share` goes from 0 to 1 and becomes the horizontal scale of a bar that fills the track, so 0.75
 * covers three quarters of it.
 */
function Progress({ share }: { share: number }) {
  // A damping ratio of 1 brings the bar to its new length without swinging past it.
  const growing = useAnimatedStyle(() => ({
    transform: [{ scaleX: withSpring(share, { duration: 340, dampingRatio: 1 }) }],
  }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, growing]} />
    </View>
  );
}

/**
 * `transformOrigin` makes the bar grow from the left edge; scaling works from the middle by
 * default. The track's hidden overflow gives the bar its round ends.
 */
const styles = StyleSheet.create({
  stack: { gap: 8 },
  card: { ...cardBase, gap: 12, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17 },
  note: { fontSize: 13, color: colors.textSecondary },
  onlyYou: { justifyContent: 'flex-start', marginTop: 0 },
  chips: { flexDirection: 'row' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: '#EEF0F6' },
  fill: { flex: 1, transformOrigin: 'left', backgroundColor: colors.brand },
});
