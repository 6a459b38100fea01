/*
 * Draws an exclamation mark in the warning colour.
 */
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';

export const ExclamationIcon = lineIcon('M12 5.5v8M12 18.4v.1', {
  size: 18,
  color: colors.warn,
  strokeWidth: 2.6,
});
