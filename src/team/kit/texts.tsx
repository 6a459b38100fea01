/*
 * Small stateless text pieces that share one set of styles. The select-all link is the plain text
 * link with its wording chosen by the caller's state.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';

/**
 * `hitSlop` asks for 8 more on each side, as the text alone is a small target.
 */
export function TextLink({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <TapTarget hitSlop={8} onPress={onPress}>
      <AppText style={styles.link}>{label}</AppText>
    </TapTarget>
  );
}

/**
 * `allOn` changes nothing but the wording. The caller's `onPress` has to match it: clear when it
 * is true, select when it is false.
 */
export function SelectAllLink({ allOn, onPress }: { allOn: boolean; onPress: () => void }) {
  const t = useT();
  return <TextLink label={t(allOn ? 'mem.clearAll' : 'mem.selectAll')} onPress={onPress} />;
}

export function BrandNotice({ children }: { children: string }) {
  return (
    <View style={styles.notice}>
      <AppText style={styles.noticeText}>{children}</AppText>
    </View>
  );
}

/**
 * The vertical padding gives a card without rows some height.
 */
export function EmptyCaption({ children }: { children: string }) {
  return (
    <AppText variant="caption" style={styles.empty}>
      {children}
    </AppText>
  );
}

const styles = StyleSheet.create({
  link: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
  notice: { padding: 16, borderRadius: radii.control, backgroundColor: colors.brandSoft },
  noticeText: { fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 20, color: colors.brand },
  empty: { paddingVertical: 24, paddingHorizontal: 16, textAlign: 'center' },
});
