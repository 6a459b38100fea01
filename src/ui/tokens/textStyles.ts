import { colors } from './colors';
import { fonts } from './fonts';

export const sectionTitle = {
  fontSize: 15,
  fontFamily: fonts.bodySemi,
  color: colors.text,
} as const;

/** The label above a group of settings rows. */
export const groupLabelText = {
  fontSize: 13,
  fontFamily: fonts.bodyMedium,
  color: colors.textSecondary,
} as const;

export const listGroupTitle = {
  fontFamily: fonts.bodyBold,
  fontSize: 19,
  color: colors.text,
} as const;

export const listRowTitle = {
  fontFamily: fonts.bodyMedium,
  fontSize: 15,
  lineHeight: 21,
  color: colors.text,
} as const;

/** Centres an empty state in the content of a scroll view. */
export const emptyCenterGrow = { flexGrow: 1, justifyContent: 'center' } as const;

/** Centres an empty state in the whole of its parent. */
export const emptyCenterFlex = { flex: 1, justifyContent: 'center' } as const;

export const emptyStateText = {
  title: { fontSize: 24, lineHeight: 30 },
  titleCompact: { fontSize: 21, lineHeight: 27 },
  subtitle: { fontSize: 15, lineHeight: 21 },
} as const;

export const emptyStateStyles = {
  title: {
    ...emptyStateText.title,
    fontFamily: fonts.bodySemi,
    color: colors.text,
    textAlign: 'center',
  },
  subtitle: {
    ...emptyStateText.subtitle,
    fontFamily: fonts.body,
    color: colors.textTertiary,
    textAlign: 'center',
  },
} as const;
