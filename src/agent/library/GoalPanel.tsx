/*
 * Draws the questions of one goal as tappable rows on a soft tint of the goal's colour. It keeps
 * no state: the parent says whether all questions show, and hears about a tap on the last row,
 * which asks for the rest. Tapping a question hands its ask text to onPick, while the row itself
 * shows only the short wording, the caption and a mark for a partial one.
 */
import { StyleSheet, View } from 'react-native';
import type { PromptGoal, PromptQuestion } from '@/api/agent/starters';
import { useT } from '@/i18n/translate';
import { AgentGlyph } from '@/looks/avatars/AgentGlyph';
import { TapTarget } from '@/ui/controls/TapTarget';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors, pressedFill, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, radii } from '@/ui/tokens/shape';
import { glueShortWords, tilePalette } from './goalLook';

/**
 * How many questions show before the panel is unfolded.
 */
const GOAL_PREVIEW = 4;

type Props = {
  goal: PromptGoal;
  /**
   * Owned by the parent, so onMore has no effect on the panel until this comes back true.
   */
  showsAll: boolean;
  onMore: (goalId: string) => void;
  /**
   * Receives the question's ask, not the short text that the row displays.
   */
  onPick: (ask: string) => void;
};

export function GoalPanel({ goal, showsAll, onMore, onPick }: Props) {
  const t = useT();
  const shown = showsAll ? goal.questions : goal.questions.slice(0, GOAL_PREVIEW);
  // Seven questions give 4 shown and 3 hidden, so the last row offers 3 more. With four or fewer,
  // or once unfolded, this is 0 and that row is left out.
  const hidden = goal.questions.length - shown.length;
  return (
    <View style={[styles.panel, { backgroundColor: tilePalette(goal.palette).soft }]}>
      {shown.map((question, index) => (
        <TapTarget
          key={question.id}
          aria-label={[question.short, question.caption].filter(Boolean).join('. ')}
          onPress={() => onPick(question.ask)}
          style={[styles.row, index > 0 && styles.divided]}
          pressedStyle={styles.pressed}
        >
          <QuestionTexts question={question} />
          <AgentGlyph name="insert" color={chevronColor} size={18} />
        </TapTarget>
      ))}
      {hidden > 0 && (
        <TapTarget
          onPress={() => onMore(goal.id)}
          style={[styles.row, styles.divided]}
          pressedStyle={styles.pressed}
        >
          <AppText style={styles.more}>{t('agent.libMore', { n: hidden })}</AppText>
          <AgentGlyph name="down" color={colors.brand} size={18} />
        </TapTarget>
      )}
    </View>
  );
}

/**
 * The caption goes through a ternary so that an empty one becomes null and not a bare string
 * inside a View, where React Native expects text to sit in a Text. Caption and partial mark share
 * a wrapping row, so the mark drops to the next line when both don't fit.
 */
function QuestionTexts({ question: { short, caption, partial } }: { question: PromptQuestion }) {
  const t = useT();
  return (
    <View style={styles.texts}>
      <AppText style={styles.short}>{glueShortWords(short)}</AppText>
      <View style={styles.notes}>
        {caption ? (
          <AppText numberOfLines={2} style={styles.caption}>
            {caption}
          </AppText>
        ) : null}
        {partial && (
          <View style={styles.partial}>
            <View style={[disc(10), styles.halfDisc]}>
              <View style={styles.half} />
            </View>
            <AppText style={styles.partialText}>{t('agent.libPartial')}</AppText>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The half disc is plain geometry: a disc of 10 with a border of 1 leaves 8 inside, and the filled
 * child of 4 by 8 covers its left half. The hidden overflow cuts that child to the round edge.
 * Dividers are drawn on top of a row, so the first question goes without one.
 */
const styles = StyleSheet.create({
  panel: { overflow: 'hidden', borderRadius: radii.card },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  divided: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: withAlpha(colors.text, 0.08),
  },
  pressed: { backgroundColor: pressedFill },
  texts: { flex: 1, gap: 2 },
  short: { fontFamily: fonts.bodySemi, lineHeight: 20 },
  notes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  caption: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.textTertiary },
  partial: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  halfDisc: { overflow: 'hidden', borderWidth: 1, borderColor: colors.warn },
  half: { width: 4, height: 8, backgroundColor: colors.warn },
  partialText: { fontSize: 13, lineHeight: 18, color: colors.warnInk },
  more: { flex: 1, fontFamily: fonts.bodyMedium, color: colors.brand },
});
