import { StyleSheet } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { ROW_LOGO_GAP } from './logoGroups';

export const CARD_INSET = 14;

/** Shared by a point's card and its skeleton, so that nothing moves when one replaces the other. */
export const cardStyles = StyleSheet.create({
  card: { ...cardBase, marginBottom: 10, overflow: 'hidden' },
  body: { gap: 12, padding: CARD_INSET },
  logos: { flexDirection: 'row', gap: ROW_LOGO_GAP },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 38,
    paddingHorizontal: CARD_INSET,
    paddingVertical: 9,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
});
