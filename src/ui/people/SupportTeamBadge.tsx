/*
 * Draws a small pill with the logo and a label, and decides what a press does. With `onPress` the
 * caller handles it; otherwise the badge keeps its own open state and shows `SupportTeamSheet`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { PelmoraLogoMark } from '../icons/PelmoraLogoMark';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { radii } from '../tokens/shape';
import { SupportTeamSheet } from './SupportTeamSheet';

type Props = {
  /**
   * Replaces the explanation entirely: the sheet isn't mounted, and the haptic tap in `explain`
   * doesn't run either.
   */
  onPress?: () => void;
  /** Inside a pressable row only a finger reaches it: keyboards and screen readers can't nest controls. */
  inRow?: boolean;
};

/** Marks a member of the support team; a press opens an explanation unless `onPress` is given. */
export function SupportTeamBadge({ onPress, inRow }: Props) {
  const t = useT();
  // Changes only through `explain` and the sheet's `onClose`, so it stays false when `onPress` is
  // given.
  const [explained, setExplained] = useState(false);

  function explain() {
    tap();
    setExplained(true);
  }

  // In a row the badge drops its role and label and leaves the tab order, but still takes touches.
  // The hit area reaches 8 points beyond the small pill on each side.
  return (
    <>
      <Pressable
        {...(inRow
          ? { accessible: false, tabIndex: -1 }
          : { role: 'button', 'aria-label': t('support.badgeA11y') })}
        hitSlop={8}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
        onPress={onPress ?? explain}
      >
        <PelmoraLogoMark size={16} />
        <AppText style={styles.label}>{t('support.badge')}</AppText>
      </Pressable>
      {!onPress && <SupportTeamSheet visible={explained} onClose={() => setExplained(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingLeft: 4,
    paddingRight: 8,
    paddingVertical: 3,
    borderRadius: radii.pill,
    backgroundColor: colors.brandSoft,
  },
  pressed: { opacity: 0.6 },
  label: { fontFamily: fonts.bodySemi, fontSize: 12, color: colors.brand },
});
