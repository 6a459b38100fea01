/*
 * Defines two shared style sheets, one for what stands inside a list row and one for the sections
 * and boxes around rows.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/**
 * `AgentRow` takes `time` and `pressed` from here, so a change to them reaches each list that uses
 * it.
 */
export const rowStyles = StyleSheet.create({
  title: { fontFamily: fonts.bodySemi, fontSize: 16.5, lineHeight: 22, color: colors.text },
  sub: { fontFamily: fonts.body, fontSize: 15, lineHeight: 20, color: colors.textSecondary },
  time: { fontSize: 13, lineHeight: 20, color: colors.textTertiary },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.brand },
  pressed: { backgroundColor: '#E8E9F0' },
});

/**
 * `overflow: 'hidden'` in `box` clips its children, such as a pressed row's background, to the
 * rounded corners.
 */
export const homeStyles = StyleSheet.create({
  section: {
    paddingTop: 16,
    paddingHorizontal: 16,
    paddingBottom: 4,
    fontFamily: fonts.bodyBold,
    fontSize: 20,
    lineHeight: 24,
  },
  group: {
    paddingTop: 12,
    paddingHorizontal: 16,
    paddingBottom: 4,
    fontFamily: fonts.bodyMedium,
    fontSize: 14,
    color: colors.textTertiary,
  },
  box: {
    marginHorizontal: 16,
    marginTop: 4,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: colors.card,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
});
