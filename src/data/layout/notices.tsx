/*
 * Holds the small notices of the data screens: two spinners with text, one in a card and one as a
 * centred block, and a warning with an icon. They keep no state; what they say comes from the
 * caller, apart from the spoken label of a block without text.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { WarnIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';

type Styled = { style?: StyleProp<ViewStyle> };

export function LoadingCard({ text }: { text: string }) {
  return (
    <View style={styles.card}>
      <RainbowSpinner size={14} />
      <AppText variant="caption">{text}</AppText>
    </View>
  );
}

export function LoadingBlock({ text, style }: Styled & { text?: string }) {
  const t = useT();
  // The spinner gets a spoken label only when no text stands beside it; otherwise a screen reader
  // would announce the loading twice.
  return (
    <View style={[styles.block, style]}>
      <RainbowSpinner size={18} accessibilityLabel={text ? undefined : t('common.loading')} />
      {text && <AppText variant="caption">{text}</AppText>}
    </View>
  );
}

export function WarningNote({ title, text, style }: Styled & { title?: string; text: string }) {
  // The text column takes the remaining width, so long warnings wrap beside the icon.
  return (
    <View style={[styles.warning, style]}>
      <WarnIcon size={20} />
      <View style={styles.warningTexts}>
        {title && <AppText style={styles.warningTitle}>{title}</AppText>}
        <AppText style={styles.warningText}>{text}</AppText>
      </View>
    </View>
  );
}

/**
 * `marginTop` is part of the card and the warning, while the block brings padding only. Since
 * `style` comes last in the arrays, a caller can override the spacing of the block and the
 * warning; the card takes no style.
 */
const styles = StyleSheet.create({
  card: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 12,
    padding: 16,
  },
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    paddingHorizontal: 16,
    paddingVertical: 32,
  },
  warning: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 16,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colors.warnSoft,
  },
  warningTexts: { flex: 1, gap: 2 },
  warningTitle: { fontFamily: fonts.bodySemi, lineHeight: 20 },
  warningText: { fontSize: 14, lineHeight: 20 },
});
