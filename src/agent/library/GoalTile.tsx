/*
 * Draws one goal as a tile with an icon, a title and a badge that counts its questions. The tile
 * doesn't know which goal is open: it reports its id on a tap and takes the open state from its
 * parent. Its colours come from the goal's palette name through tilePalette, and an unknown icon
 * name falls back to the chart glyph.
 */
import { StyleSheet, View } from 'react-native';
import type { PromptGoal } from '@/api/agent/starters';
import { AgentGlyph } from '@/looks/avatars/AgentGlyph';
import { isAgentGlyphName } from '@/looks/avatars/glyphPaths';
import { ColorFill } from '@/looks/color/ColorFill';
import { TapTarget } from '@/ui/controls/TapTarget';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, radii } from '@/ui/tokens/shape';
import { glueShortWords, TILE_HEIGHT, tilePalette } from './goalLook';

/**
 * onToggle gets the id for opening and closing alike; the parent decides which it is.
 */
type Props = { goal: PromptGoal; open: boolean; onToggle: (id: string) => void };

export function GoalTile({ goal: { id, title, icon, palette, questions }, open, onToggle }: Props) {
  const { gradient, ink, deep, soft } = tilePalette(palette);
  return (
    <TapTarget
      aria-label={`${title}, ${questions.length}`}
      aria-expanded={open}
      onPress={() => onToggle(id)}
      pressedStyle={styles.pressed}
      style={[styles.tile, { backgroundColor: soft, borderColor: open ? deep : 'transparent' }]}
    >
      <ColorFill
        colors={gradient}
        style={[disc(36), { boxShadow: `0 4px 10px ${withAlpha(deep, 0.3)}` }]}
      >
        <AgentGlyph name={isAgentGlyphName(icon) ? icon : 'chart'} color={ink} size={19} />
      </ColorFill>
      <AppText numberOfLines={2} style={styles.title}>
        {glueShortWords(title)}
      </AppText>
      <View style={[disc(24), styles.badge, open && { backgroundColor: deep }]}>
        <AppText style={[styles.count, open && { color: ink }]}>{questions.length}</AppText>
      </View>
    </TapTarget>
  );
}

/**
 * The height is fixed because GoalGrid works out row positions from TILE_HEIGHT without measuring
 * tiles. The border is there in both states, transparent while closed, so opening a tile doesn't
 * shift its content.
 */
const styles = StyleSheet.create({
  tile: {
    height: TILE_HEIGHT,
    justifyContent: 'space-between',
    padding: 11,
    borderRadius: radii.card,
    borderWidth: 1.5,
  },
  pressed: { transform: [{ scale: 0.97 }] },
  title: { fontFamily: fonts.bodySemi, lineHeight: 19 },
  badge: {
    position: 'absolute',
    top: 11,
    right: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(colors.card, 0.75),
  },
  count: { fontFamily: fonts.bodySemi, fontSize: 12.5, color: colors.textSecondary },
});
