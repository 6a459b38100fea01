/*
 * Shows the scripted demo answer: quotable text, a foldable card with the calculation steps, a
 * chip telling whether the figures are confirmed, and the toolbar. It opens no sheet itself but
 * names the wanted one through `onOpen`, and selected text leaves through `onQuote`. The rating
 * and the fold are local state and are lost on unmount, while the confirmations come from the
 * shared demo session that `VerifySheet` writes to.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  LinearTransition,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import { QuotableText } from '@/conversation/QuotableText';
import { useT } from '@/i18n/translate';
import { trustedBy, useConfirmed } from '@/session/demo/calcArticles';
import { ChevronDownIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { SPRING } from '@/ui/tokens/motion';
import { cardBase, radii } from '@/ui/tokens/shape';
import { AnswerToolbar } from '../answer/AnswerToolbar';
import type { Rating } from '../feedback/reasons';
import { DEMO_ANSWER, DEMO_ANSWER_TEXT, METHOD_STEPS, METHOD_TITLE } from './demoTexts';

/**
 * Lets the chip and toolbar glide to their new place when the method card above them changes
 * height, instead of jumping.
 */
const FOLLOW_CARD = LinearTransition.springify(SPRING.duration).dampingRatio(SPRING.dampingRatio);

type Props = {
  onOpen: (sheet: 'verify' | 'like' | 'dislike' | 'export') => void;
  onQuote: (fragment: string) => void;
};

export function DemoAnswer({ onOpen, onQuote }: Props) {
  const [rating, setRating] = useState<Rating | null>(null);

  // Pressing the current rating again withdraws it and opens nothing. With 'up' set, 'down'
  // replaces it and opens the dislike sheet. The rating is set before its sheet opens and does not
  // depend on what is done there.
  function rate(pressed: Rating) {
    setRating(pressed === rating ? null : pressed);
    // `rating` still holds the value from this render, so the comparison is right even after
    // `setRating`.
    if (pressed !== rating) onOpen(pressed === 'up' ? 'like' : 'dislike');
  }

  return (
    <View style={styles.stack}>
      <QuotableText onQuote={onQuote}>
        {DEMO_ANSWER.map(({ text, look }, index) => (
          <Text key={index} style={look && styles[look]}>
            {text}
          </Text>
        ))}
      </QuotableText>
      <MethodCard />
      <Animated.View layout={FOLLOW_CARD} style={styles.stack}>
        <TrustChip onPress={() => onOpen('verify')} />
        <AnswerToolbar
          copyText={DEMO_ANSWER_TEXT}
          rating={rating}
          onPress={tap}
          onFeedback={rate}
          onShare={() => onOpen('export')}
        />
      </Animated.View>
    </View>
  );
}

/**
 * Starts open. The steps are unmounted when folded, which is what triggers their fade out. Each
 * step's text is also its key, so the texts in `METHOD_STEPS` must differ from one another.
 */
function MethodCard() {
  const [open, setOpen] = useState(true);
  // The chevron points down when open and makes a quarter turn when folded.
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(open ? '0deg' : '-90deg', { duration: 220 }) }],
  }));
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={open}
        onPress={() => {
          tap();
          setOpen(!open);
        }}
        style={styles.head}
      >
        <AppText style={styles.title}>{METHOD_TITLE}</AppText>
        <Animated.View style={turn}>
          <ChevronDownIcon />
        </Animated.View>
      </Pressable>
      {open && (
        <Animated.View
          entering={FadeIn.duration(180)}
          exiting={FadeOut.duration(120)}
          style={styles.steps}
        >
          {METHOD_STEPS.map((step, index) => (
            <AppText key={step} style={styles.step}>{`${index + 1}. ${step}`}</AppText>
          ))}
        </Animated.View>
      )}
    </View>
  );
}

function TrustChip({ onPress }: { onPress: () => void }) {
  const t = useT();
  // A name when there is someone to credit; anything falsy counts as pending, which switches the
  // colours and text and adds the review label. The chip opens the verify sheet in either state.
  const who = trustedBy(useConfirmed());
  return (
    <Pressable
      role="button"
      onPress={() => {
        tap();
        onPress();
      }}
      style={[styles.chip, { backgroundColor: who ? colors.okSoft : colors.warnSoft }]}
    >
      <AppText style={[styles.trust, { color: who ? colors.ok : colors.warnInk }]}>
        {who ? `✓ ${t('chat.trustConfirmed', { who })}` : t('chat.trustPending')}
      </AppText>
      {!who && <AppText style={styles.review}>{t('chat.trustReview')}</AppText>}
    </Pressable>
  );
}

/**
 * `figure` and `heading` are reached by name through `look` in `DEMO_ANSWER`, so they must keep
 * matching the values used there.
 */
const styles = StyleSheet.create({
  stack: { gap: 12 },
  figure: { fontFamily: fonts.bodyBold, fontVariant: ['tabular-nums'], color: colors.brand },
  heading: { fontFamily: fonts.bodyBold },
  card: { ...cardBase, paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 14 },
  steps: { gap: 4, paddingBottom: 14 },
  step: { fontSize: 14, lineHeight: 21, color: colors.textSecondary },
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    minHeight: 38,
    paddingHorizontal: 12,
    borderRadius: radii.card,
  },
  trust: { flexShrink: 1, paddingVertical: 4, fontFamily: fonts.bodyMedium, fontSize: 12.5 },
  review: {
    marginRight: -6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: radii.pill,
    backgroundColor: colors.card,
    fontFamily: fonts.bodySemi,
    fontSize: 12.5,
  },
});
