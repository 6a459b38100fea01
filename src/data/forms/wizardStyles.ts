import { StyleSheet } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** A wizard's background: a white sheet or a grey screen. */
export type Surface = 'sheet' | 'screen';

const grey = { backgroundColor: colors.bg };
const white = { backgroundColor: colors.card };
const outlined = { ...white, borderWidth: 1, borderColor: colors.line };

/** Fills that contrast with the surface; a copy row sits inside a block and takes the opposite one. */
export function surfaceStyles(surface: Surface) {
  return surface === 'sheet'
    ? { block: grey, input: grey, copy: white }
    : { block: outlined, input: outlined, copy: grey };
}

/** A labelled input of a wizard; lay the surface's `input` over this one. */
export const field = StyleSheet.create({
  wrap: { marginTop: 14 },
  label: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.textSecondary },
  input: {
    ...grey,
    marginTop: 6,
    paddingHorizontal: 12,
    paddingVertical: 11,
    borderRadius: 12,
    fontFamily: fonts.bodyMedium,
    fontSize: 16,
    color: colors.text,
  },
});
