/*
 * Renders a warning card: a badge with an exclamation mark beside the title, the text below, and
 * then whatever node the caller passes as the action. It keeps no state, so the caller owns the
 * action's behaviour.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, radii } from '@/ui/tokens/shape';

type Props = { title: string; text: string; action?: ReactNode };

/**
 * The mark opts out of font scaling because its disc has a fixed size of 22, which a glyph
 * enlarged by the system setting would outgrow. An omitted `action` renders nothing.
 */
export function WarnCard({ title, text, action }: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View aria-hidden style={styles.badge}>
          <AppText allowFontScaling={false} style={styles.mark}>
            !
          </AppText>
        </View>
        <AppText style={styles.title}>{title}</AppText>
      </View>
      <AppText style={styles.text}>{text}</AppText>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'flex-start',
    gap: 10,
    padding: 16,
    borderRadius: radii.card,
    backgroundColor: colors.warnSoft,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    ...disc(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.warn,
  },
  mark: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.card },
  title: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 16 },
  text: { lineHeight: 21, color: colors.textSecondary },
});
