import { StyleSheet } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';

/** What the pages of the share sheet have in common. */
export const pageStyles = StyleSheet.create({
  page: { padding: 20, paddingTop: 16 },
  heading: { ...sectionTitle, marginTop: 22, marginBottom: 10 },
  card: { ...cardBase, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 20 },
  sub: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  pressed: { opacity: 0.6 },
});
