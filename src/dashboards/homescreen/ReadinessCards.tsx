/*
 * Draws the two cards shown in place of the previews: one while a widget's images are being
 * prepared, one when the check has failed. Both fill the same private layout with an icon, a tint,
 * two texts and their own buttons. They hold no state, so closing and retrying are left to the
 * callbacks of the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { emptyStateStyles, listGroupTitle } from '@/ui/tokens/textStyles';

/**
 * Offers closing but no retry, since the work is still going on. The parent shows it for both
 * `checking` and `processing`, so its texts have to suit either phase.
 */
export function Preparing({ onClose }: { onClose: () => void }) {
  const t = useT();
  return (
    <StateCard
      icon={<RainbowSpinner size={22} />}
      tint={colors.brandSoft}
      title={t('dash.hsPreparingTitle')}
      text={t('dash.hsAndroidPreparingBody')}
    >
      <View style={styles.step}>
        <View style={styles.dot} />
        <AppText style={styles.stepText}>{t('dash.hsPreparingStep')}</AppText>
      </View>
      <AppText variant="caption" style={styles.centred}>
        {t('dash.hsPreparingHint')}
      </AppText>
      <Button label={t('common.close')} onPress={onClose} />
    </StateCard>
  );
}

/**
 * Retrying is the main button and closing the ghost one. Neither changes the card itself, which
 * stays until the parent passes another phase or closes the sheet.
 */
export function CheckFailed({ onRetry, onClose }: { onRetry: () => void; onClose: () => void }) {
  const t = useT();
  return (
    <StateCard
      icon={<AppText style={styles.mark}>!</AppText>}
      tint={colors.badSoft}
      title={t('dash.hsPrepareErrorTitle')}
      text={t('dash.hsPrepareErrorBody')}
    >
      <Button label={t('dash.hsPrepareRetry')} onPress={onRetry} />
      <Button variant="ghost" label={t('common.close')} onPress={onClose} />
    </StateCard>
  );
}

type Props = { icon: ReactNode; tint: string; title: string; text: string; children: ReactNode };

/**
 * The tint colours only the square behind the icon. `children` follow the text directly in the
 * card, so its 12-point gap spaces them too.
 */
function StateCard({ icon, tint, title, text, children }: Props) {
  return (
    <View style={styles.card}>
      <View style={[styles.icon, { backgroundColor: tint }]}>{icon}</View>
      <AppText style={[listGroupTitle, styles.centred]}>{title}</AppText>
      <AppText style={emptyStateStyles.subtitle}>{text}</AppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingTop: 8 },
  icon: {
    alignSelf: 'center',
    width: 52,
    height: 52,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { fontFamily: fonts.bodyBold, fontSize: 23, color: colors.bad },
  centred: { textAlign: 'center' },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderRadius: radii.control,
    backgroundColor: colors.bg,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.brand },
  stepText: { flex: 1, fontFamily: fonts.bodyMedium, fontSize: 14 },
});
