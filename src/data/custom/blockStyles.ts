import { StyleSheet } from 'react-native';
import { colors } from '@/ui/tokens/colors';

/** The boxes of both wizards; lay the surface's `block` over `box`. */
export const block = StyleSheet.create({
  box: { paddingHorizontal: 14, paddingVertical: 4, borderRadius: 16 },
  padded: { paddingVertical: 14 },
  /** Its last step brings its own space. */
  guide: { paddingTop: 14, paddingBottom: 0 },
  spaced: { marginTop: 14 },
  lead: {
    marginTop: 16,
    marginBottom: 10,
    fontSize: 14,
    lineHeight: 20,
    color: colors.textSecondary,
  },
});
