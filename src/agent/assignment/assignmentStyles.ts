/*
 * Holds the styles that the assignment screens and cards share. The island's place card also
 * spreads some entries into its own sheet, so a change here reaches those copies too.
 */
import { StyleSheet } from 'react-native';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';

/**
 * cardBase comes first, so a key after it wins, as borderRadius does in answerCard. The list hides
 * its overflow to cut a pressed row's fill at the card's outline, and minWidth 0 lets a growing
 * column shrink below its text's width.
 */
export const assignmentStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  /** A card inside an answer. */
  answerCard: { ...cardBase, borderRadius: 24, padding: 16, gap: 12 },
  /** A card of the assignment's own screen. */
  card: { ...cardBase, padding: 16, gap: 6 },
  list: { ...cardBase, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
  pressed: { backgroundColor: pressedFill },
  title: { fontFamily: fonts.bodySemi, fontSize: 16, lineHeight: 21 },
  strong: { fontFamily: fonts.bodySemi, lineHeight: 21 },
  body: { lineHeight: 21 },
  muted: { fontSize: 14, lineHeight: 19, color: colors.textSecondary },
  caption: { fontSize: 13, lineHeight: 17, color: colors.textTertiary },
  link: { fontFamily: fonts.bodySemi, color: colors.brand },
  struck: {
    fontFamily: fonts.body,
    color: colors.textTertiary,
    textDecorationLine: 'line-through',
  },
});
