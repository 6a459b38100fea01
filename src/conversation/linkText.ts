/*
 * The look of a text link: brand colour, size 14.
 */
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

export const linkText = {
  fontFamily: fonts.bodyMedium,
  fontSize: 14,
  color: colors.brand,
} as const;
