/*
 * Lists the focus items as tappable cards under a heading, each with a tile coloured by its kind.
 * A tap hands back the question together with the kind, so the host can tell an assignment from a
 * plain question.
 */
import { StyleSheet, View } from 'react-native';
import type { FocusItem, StarterKind } from '@/api/agent/starters';
import { useT } from '@/i18n/translate';
import { AgentGlyph } from '@/looks/avatars/AgentGlyph';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { rowCard } from '@/ui/tokens/shape';
import { homeStyles } from '../kit/rowStyles';

type Props = {
  items: readonly FocusItem[];
  onPick: (question: string, kind: StarterKind) => void;
  /**
   * Replaces the default heading; only null or undefined falls back to it, so an empty string
   * leaves the heading blank.
   */
  title?: string;
};

/**
 * Looked up by an item's kind without a fallback, so a new kind needs an entry here before items
 * of that kind can be drawn.
 */
const TILES = {
  assignment: { glyph: 'bell', ink: '#7447E7', fill: '#F0EBFF' },
  question: { glyph: 'chart', ink: colors.brand, fill: colors.brandSoft },
} as const;

export function FocusCards({ items, onPick, title }: Props) {
  const t = useT();
  return (
    <Private style={styles.list}>
      <AppText style={homeStyles.group}>{title ?? t('agent.focusTitle')}</AppText>
      {items.map(({ question, caption, kind }) => (
        <TapTarget
          key={question}
          aria-label={caption ? `${question}. ${caption}` : question}
          onPress={() => onPick(question, kind)}
          style={styles.card}
        >
          <View style={[styles.tile, { backgroundColor: TILES[kind].fill }]}>
            <AgentGlyph name={TILES[kind].glyph} color={TILES[kind].ink} size={20} />
          </View>
          <View style={styles.texts}>
            <AppText style={styles.question}>{question}</AppText>
            {caption ? <AppText style={styles.caption}>{caption}</AppText> : null}
          </View>
        </TapTarget>
      ))}
    </Private>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  card: { ...rowCard, alignItems: 'center', marginHorizontal: 16 },
  tile: { width: 38, height: 38, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  question: { fontFamily: fonts.bodyMedium, lineHeight: 20 },
  caption: { fontSize: 13, lineHeight: 17, color: colors.textTertiary },
});
