/*
 * A compact button for sharing a report as PDF. While `busy` is set it ignores presses and shows a
 * spinner in place of the share icon; the work itself belongs to the caller.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { ShareIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';

type Props = {
  busy?: boolean;
  onPress: () => void;
  color?: string;
  spinnerTone?: 'brand' | 'light';
};

export function PresentationShareButton(props: Props) {
  // `color` reaches the icon and the label but not the spinner, so a caller that changes it for
  // another background should choose `spinnerTone` as well.
  const { busy = false, onPress, color = '#eeeaff', spinnerTone = 'light' } = props;
  const t = useT();
  return (
    <Pressable
      role="button"
      aria-label={t('notif.presentationShare')}
      aria-busy={busy}
      disabled={busy}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {busy ? (
        <RainbowSpinner size={20} tone={spinnerTone} />
      ) : (
        <ShareIcon size={21} color={color} />
      )}
      <AppText style={[styles.label, { color }]}>PDF</AppText>
    </Pressable>
  );
}

/**
 * The minimum size helps keep the layout steady when icon and spinner swap.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    minWidth: 66,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
  },
  pressed: { opacity: 0.6 },
  label: { fontFamily: fonts.bodySemi, fontSize: 13 },
});
