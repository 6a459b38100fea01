import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PRIVATE_VIEW_PROPS } from '../feedback/Private';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { cardBase } from '../tokens/shape';
import { groupLabelText } from '../tokens/textStyles';
import { RowCaption } from './RowCaption';

type InsetGroupProps = {
  children: ReactNode;
  variant?: 'inset' | 'card';
  style?: StyleProp<ViewStyle>;
};

/** A rounded block of settings rows. */
export function InsetGroup({ children, variant = 'inset', style }: InsetGroupProps) {
  return (
    <View style={[styles.group, variant === 'card' ? cardBase : styles.inset, style]}>
      {children}
    </View>
  );
}

type GroupRowProps = {
  label: string;
  caption?: ReactNode;
  /** Rendered under the texts: a progress bar, chips, more controls. */
  below?: ReactNode;
  leading?: ReactNode;
  bold?: boolean;
  /** Follows the label and isn't truncated with it. */
  badge?: ReactNode;
  /** Hides the texts from screen recordings. */
  masked?: boolean;
  testID?: string;
  /** The row's control at its right end. */
  children?: ReactNode;
};

export function GroupRow({
  label,
  caption,
  below,
  leading,
  bold = false,
  badge,
  masked = false,
  testID,
  children,
}: GroupRowProps) {
  return (
    <View testID={testID} style={styles.row}>
      {leading}
      <View style={styles.texts} {...(masked && PRIVATE_VIEW_PROPS)}>
        <View style={styles.labelLine}>
          <AppText style={[styles.label, bold && styles.boldLabel]}>{label}</AppText>
          {badge}
        </View>
        <RowCaption>{caption}</RowCaption>
        {below != null && <View style={styles.below}>{below}</View>}
      </View>
      {children}
    </View>
  );
}

export function GroupLabel({ children }: { children: ReactNode }) {
  return <AppText style={styles.groupLabel}>{children}</AppText>;
}

export function GroupFooter({ children }: { children: ReactNode }) {
  return <AppText style={styles.footer}>{children}</AppText>;
}

/** The line before every row but the first. */
export function GroupSep() {
  return <View style={styles.separator} />;
}

const styles = StyleSheet.create({
  group: { overflow: 'hidden' },
  inset: { backgroundColor: colors.bg, borderRadius: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  texts: { flex: 1, minWidth: 0 },
  labelLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Without `minWidth` a browser won't break a long word, such as a file name.
  label: { flexShrink: 1, minWidth: 0, fontSize: 16 },
  boldLabel: { fontFamily: fonts.bodySemi },
  below: { marginTop: 7 },
  groupLabel: { ...groupLabelText, marginTop: 22, marginBottom: 8, marginLeft: 4 },
  footer: {
    fontFamily: fonts.body,
    fontSize: 13,
    lineHeight: 18,
    color: colors.textTertiary,
    marginTop: 8,
    marginLeft: 4,
  },
  separator: { height: StyleSheet.hairlineWidth, marginLeft: 16, backgroundColor: colors.line },
});
