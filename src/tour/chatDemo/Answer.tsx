/*
 * Draws the AI's reply as a heading, a small table and a source line. Two inputs move it: `state`
 * reveals the block and then its rows, each by its own field, and `shift` fades the heading as the
 * conversation scrolls. The figures are fixed demo content, not data.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { pose } from '../scene/pose';
import { Reveal } from '../scene/Reveal';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import type { AiChatDemoState } from './aiChatDemoTimeline';

/**
 * `channel` and `value` are translation keys, so the amounts can differ by language; `delta` is
 * shown as it stands in every language. The order here is the order in the table.
 */
const ROWS = [
  {
    by: 'answerRowOne',
    channel: 'help.aiChatDemoDirectSales',
    value: 'trn.chat.direct',
    delta: '+28%',
  },
  {
    by: 'answerRowTwo',
    channel: 'help.aiChatDemoOnlineChannel',
    value: 'trn.chat.online',
    delta: '+21%',
  },
  {
    by: 'answerRowThree',
    channel: 'help.aiChatDemoPartnerChannel',
    value: 'trn.chat.partner',
    delta: '+14%',
  },
] as const;

type Props = {
  state: Readable<AiChatDemoState>;
  /** How far the history has scrolled up; the heading fades out with it. */
  shift: Readable<number>;
};

/** The AI's answer: revenue by sales channel. */
export function Answer({ state, shift }: Props) {
  const t = useT();
  // At a shift of 0.5 the heading is half transparent and 9 higher; at 1 it is gone and 18 higher.
  // This adds to the -142 by which the conversation moves the whole answer, so the heading travels
  // 160 in all. The table and source line don't fade with it.
  const heading = useAnimatedStyle(() => pose({ opacity: 1 - shift.get(), y: -18 * shift.get() }));
  return (
    <Reveal state={state} by="answer" from={{ y: 24 }}>
      <Animated.View style={heading}>
        <SceneText style={styles.title}>{t('help.aiChatDemoAnswerTitle')}</SceneText>
        <SceneText style={styles.lead}>{t('help.aiChatDemoAnswerLead')}</SceneText>
      </Animated.View>
      <View style={styles.table}>
        <View style={styles.head}>
          <SceneText style={[styles.headText, styles.channel]}>
            {t('help.aiChatDemoChannel')}
          </SceneText>
          <SceneText style={[styles.headText, styles.value]}>
            {t('help.aiChatDemoRevenue')}
          </SceneText>
          <View style={{ width: DELTA_WIDTH }} />
        </View>
        {ROWS.map(({ by, channel, value, delta }) => (
          <Reveal key={by} state={state} by={by} from={{ y: 7 }} style={styles.row}>
            <SceneText numberOfLines={1} style={[styles.cell, styles.channel]}>
              {t(channel)}
            </SceneText>
            <SceneText numberOfLines={1} style={[styles.cell, styles.value]}>
              {t(value)}
            </SceneText>
            <SceneText style={[styles.cell, styles.delta]}>{delta}</SceneText>
          </Reveal>
        ))}
      </View>
      <SceneText style={styles.source}>{t('help.aiChatDemoSource')}</SceneText>
    </Reveal>
  );
}

/**
 * Shared by the empty cell in the header and the delta cells in the rows; if the two differed, the
 * revenue heading would no longer stand over its amounts.
 */
const DELTA_WIDTH = 52;
/**
 * Header and rows use the same side padding, which the column alignment also depends on. `as
 * const` keeps `flexDirection` a literal, as the style types require.
 */
const cells = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 } as const;

/**
 * The value and delta columns and the padding take 86 + 52 + 24 = 162, and the channel name gets
 * the rest: 138 in a row 300 wide, cut to one line. `overflow: 'hidden'` on the table clips the
 * header's background to the rounded corners.
 */
const styles = StyleSheet.create({
  title: { fontFamily: fonts.bodyBold, fontSize: 16.5, lineHeight: 22 },
  lead: { marginTop: 5, fontSize: 14, lineHeight: 18, color: colors.textSecondary },
  table: { ...cardBase, marginTop: 10, borderRadius: 13, overflow: 'hidden' },
  head: { ...cells, minHeight: 29, backgroundColor: colors.bg },
  headText: {
    fontFamily: fonts.bodySemi,
    fontSize: 11,
    lineHeight: 14,
    color: colors.textSecondary,
  },
  row: { ...cells, minHeight: 36, borderTopWidth: 1, borderColor: colors.line },
  cell: { fontSize: 12.5 },
  channel: { flex: 1 },
  value: { width: 86, textAlign: 'right' },
  delta: { width: DELTA_WIDTH, textAlign: 'right', fontFamily: fonts.bodyBold, color: colors.ok },
  source: { marginTop: 8, fontSize: 11, lineHeight: 15, color: colors.textTertiary },
});
