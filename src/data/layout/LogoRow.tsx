/*
 * Provides the parts of a tappable list row with a leading tile: the row itself, its text column
 * and the separator between rows. The row and the separator share `SIDE` and `GAP`, which keeps
 * the line aligned with the text. Callers put the tile and the text into the row as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/**
 * Default tile width for the separator; a row with another tile size has to pass its own `inset`.
 */
export const LOGO_SIZE = 42;

const SIDE = 14;
const GAP = 13;

type RowProps = {
  onPress: () => void;
  disabled?: boolean;
  /** Needed when the row holds masked text: Android would read out the mask's own label. */
  label?: string;
  children: ReactNode;
};

export function LogoRow({ onPress, disabled = false, label, children }: RowProps) {
  return (
    <TapTarget
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.disabled]}
      pressedStyle={styles.pressed}
    >
      {children}
    </TapTarget>
  );
}

type TextProps = {
  title: string;
  sub?: string;
  /**
   * Limits the subtitle alone; the title has its own limit.
   */
  subLines?: number;
  /** Hides the subtitle from screen recordings. */
  masked?: boolean;
  /**
   * Covers the title alone and also lets it take two lines instead of one.
   */
  titleMasked?: boolean;
  children?: ReactNode;
};

export function LogoRowText({
  title,
  sub,
  subLines = 2,
  masked,
  titleMasked,
  children,
}: TextProps) {
  // Title and subtitle sit in separate views so that each can be masked without the other. An
  // empty `sub` leaves its view out.
  return (
    <View style={styles.texts}>
      <View {...(titleMasked && PRIVATE_VIEW_PROPS)}>
        <AppText numberOfLines={titleMasked ? 2 : 1} style={styles.title}>
          {title}
        </AppText>
      </View>
      {sub ? (
        <View {...(masked && PRIVATE_VIEW_PROPS)}>
          <AppText numberOfLines={subLines} style={styles.sub}>
            {sub}
          </AppText>
        </View>
      ) : null}
      {children && <View style={styles.below}>{children}</View>}
    </View>
  );
}

/** Starts under the text column; `inset` is the width of the row's leading tile. */
export function LogoRowSeparator({ inset = LOGO_SIZE }: { inset?: number }) {
  // For the default tile this gives 14 + 42 + 13 = 69, the left edge of the text column in
  // `LogoRow`.
  return <View style={[styles.separator, { marginLeft: SIDE + inset + GAP }]} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    minHeight: 56,
    paddingHorizontal: SIDE,
    paddingVertical: 12,
  },
  pressed: { backgroundColor: pressedFill },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  sub: { marginTop: 2, fontSize: 13.5, color: colors.textSecondary },
  below: { marginTop: 3 },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
});
