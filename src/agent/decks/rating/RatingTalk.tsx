/*
 * Shows the rating just given and collects an answer to it. There are three ways to answer: a
 * ready-made option, typed text, or the button that says all is good. The first two go to
 * `onReply` with the current rating, the last calls `onAllGood` without one. Only the typed text
 * is kept here. A new pick goes out through `onPick` and returns as `stars`, which changes the
 * word under the stars and, between four and five, the agent's question.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ComposerInput } from '@/composer/input/ComposerInput';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { useKeyboardPad } from '@/ui/keyboard/keyboardMotion';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { DECK_TEXT_MAX } from '../ask/DeckAskBar';
import { Appear } from './Appear';
import { Stars } from './Stars';

/**
 * The order matters: the word for n stars stands at n - 1. `as const` keeps the entries as literal
 * keys instead of plain strings.
 */
const WORDS = [
  'agent.rateWord1',
  'agent.rateWord2',
  'agent.rateWord3',
  'agent.rateWord4',
  'agent.rateWord5',
] as const;

type Props = {
  /**
   * From 1 to 5, as `Stars` reports it.
   */
  stars: number;
  options: readonly string[];
  onPick: (stars: number) => void;
  onReply: (text: string, stars: number) => void;
  onAllGood: () => void;
};

/** After a rating, the agent asks what to do differently. */
export function RatingTalk({ stars, options, onPick, onReply, onAllGood }: Props) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  // Applied to the outermost view, so it acts on the scrolling part and the composer together.
  const aboveKeyboard = useKeyboardPad(0);
  const [text, setText] = useState('');
  // Four stars take index 3. A number outside 1 to 5 finds nothing, and the line under the stars
  // is then left out.
  const word = WORDS[stars - 1];

  // `keyboardShouldPersistTaps` is needed so that a tap on a star or a reply counts while the
  // keyboard is open; otherwise the first tap would only close it. The composer stands outside the
  // scroll view, so it stays in view however many options there are. Options are keyed by index,
  // since two of them may have the same text.
  return (
    <Animated.View style={[styles.fill, aboveKeyboard]}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <Appear style={styles.head}>
          <AppText role="heading" style={styles.title}>
            {t('agent.rateAsk')}
          </AppText>
          <View style={styles.panel}>
            <Stars value={stars} size={50} gap={6} onPick={onPick} />
            {word && (
              <AppText variant="bodyMedium" style={styles.text}>
                {t(word)}
              </AppText>
            )}
          </View>
        </Appear>
        <Appear rises delay={120} style={styles.bubble}>
          <AppText variant="caption" style={styles.speaker}>
            {t('agent.rateAgent')}
          </AppText>
          <AppText style={styles.text}>
            {t(stars < 5 ? 'agent.rateAskFix' : 'agent.rateAskMore')}
          </AppText>
        </Appear>
        <Appear rises delay={220}>
          <Private style={styles.replies}>
            {options.map((option, index) => (
              <Reply key={index} label={option} onPress={() => onReply(option, stars)} />
            ))}
            <Reply label={t('agent.rateAllGood')} onPress={onAllGood} />
          </Private>
        </Appear>
      </ScrollView>
      <Appear delay={220} style={[styles.composer, { marginBottom: bottom + 10 }]}>
        <ComposerInput
          dark
          tone="story"
          value={text}
          placeholder={t('agent.rateReplyPlaceholder')}
          maxLength={DECK_TEXT_MAX}
          onChange={setText}
          onSend={() => {
            // Spaces alone send nothing. Other text goes out without the spaces around it, so "
            // shorter " is sent as "shorter".
            if (text.trim()) onReply(text.trim(), stars);
          }}
        />
      </Appear>
    </Animated.View>
  );
}

/**
 * Gives the ready-made options and the all-good button the same look. What a press means is
 * decided by the caller's `onPress`.
 */
function Reply({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <TapTarget style={styles.reply} onPress={onPress}>
      <AppText style={styles.text}>{label}</AppText>
    </TapTarget>
  );
}

/**
 * `replies` wraps onto as many rows as it needs, and the `maxWidth` of `reply` holds a long option
 * to the width of one row, so that its text breaks instead of running off the screen.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { gap: 18, paddingTop: 34, paddingBottom: 18, paddingHorizontal: 24 },
  head: { gap: 18 },
  title: { fontFamily: fonts.bodySemi, fontSize: 27, color: colors.card },
  panel: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: 18,
    borderRadius: radii.card,
    backgroundColor: 'rgba(255, 255, 255, 0.07)',
  },
  text: { lineHeight: 21, color: colors.card },
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '88%',
    gap: 4,
    padding: 14,
    borderRadius: 18,
    borderBottomLeftRadius: 6,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  speaker: { color: 'rgba(255, 255, 255, 0.55)' },
  replies: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  reply: {
    maxWidth: '100%',
    paddingVertical: 9,
    paddingHorizontal: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.28)',
  },
  composer: { marginHorizontal: 14 },
});
