import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { shareLink } from '@/ui/feedback/shareLink';
import { ChevronRightIcon, LinkIcon, ShareIcon } from '@/ui/icons/icons';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { cardBase, radii } from '@/ui/tokens/shape';
import { periodLine } from '../linkPeriod';
import type { PublicLink } from '../publicLink';
import { pageStyles } from './pageStyles';

export function ShareButton({ link, dashboardName }: { link: PublicLink; dashboardName: string }) {
  const t = useT();
  function share() {
    tap();
    // The text carries the link's unmasked address, so it goes to the share call and must not end
    // up in analytics or logs.
    const message = t('dash.shareMessage', {
      name: dashboardName,
      period: periodLine(link.selection),
      url: link.url,
    });
    shareLink(message);
  }
  // The circle is drawn 40 points wide, and a `hitSlop` of 4 on each side makes the touch area 48
  // by 48.
  return (
    <Pressable
      role="button"
      aria-label={t('dash.shareAction')}
      hitSlop={4}
      onPress={share}
      style={({ pressed }) => [styles.share, pressed && pageStyles.pressed]}
    >
      <ShareIcon size={19} color={colors.brand} />
    </Pressable>
  );
}

export function LinkBadge() {
  return (
    <View style={styles.badge}>
      <LinkIcon size={22} color={colors.brand} />
    </View>
  );
}

type CardButtonProps = {
  label?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card that opens another page. */
export function CardButton({ label, onPress, style, children }: CardButtonProps) {
  // The caller's style comes after the card's, so it wins where both set the same field. The
  // chevron follows the children in the card's row.
  return (
    <TapTarget
      aria-label={label}
      style={[pageStyles.card, style]}
      pressedStyle={pageStyles.pressed}
      onPress={onPress}
    >
      {children}
      <ChevronRightIcon />
    </TapTarget>
  );
}

type RadioChipProps = {
  label: string;
  checked: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onChoose: () => void;
};

/**
 * A controlled chip: a press reports the choice, and the chip looks checked once the parent passes
 * `checked` back. The style order lets a chip be checked and dimmed at once, with the caller's
 * style last.
 */
export function RadioChip({ label, checked, disabled = false, style, onChoose }: RadioChipProps) {
  function press() {
    // Pressing the chosen option again must not undo it, as in any radio group. Returning first
    // also spares the haptic tap and a repeated `onChoose`.
    if (checked) return;
    tap();
    onChoose();
  }
  return (
    <Pressable
      role="radio"
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={press}
      style={[styles.chip, checked && styles.checked, disabled && styles.disabled, style]}
    >
      <AppText style={[styles.chipText, checked && styles.checkedText]}>{label}</AppText>
    </Pressable>
  );
}

export function EmptyNote({ title, hint }: { title: string; hint: string }) {
  return (
    <View style={styles.empty}>
      <AppText style={[pageStyles.title, styles.centred]}>{title}</AppText>
      <AppText style={[pageStyles.sub, styles.centred]}>{hint}</AppText>
    </View>
  );
}

/**
 * Two placeholders with a gap of 8, so a height of 70 takes up 148 points in all.
 */
export function RowSkeletons({ height }: { height: number }) {
  return (
    <View style={styles.skeletons}>
      <Skeleton height={height} />
      <Skeleton height={height} />
    </View>
  );
}

/**
 * In `chip`, the fields below the `cardBase` spread win over the same fields inside it, so the
 * pill radius has to stay after the spread.
 */
const styles = StyleSheet.create({
  share: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSoft,
  },
  badge: {
    width: 46,
    height: 46,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSoft,
  },
  chip: {
    ...cardBase,
    minHeight: 40,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: colors.brandSoft, borderColor: colors.brand },
  disabled: { opacity: 0.4 },
  chipText: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.textSecondary },
  checkedText: { color: colors.brand },
  empty: { gap: 4, padding: 20, borderRadius: radii.card, backgroundColor: colors.bg },
  centred: { textAlign: 'center' },
  skeletons: { gap: 8 },
});
