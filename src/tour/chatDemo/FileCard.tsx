/*
 * Draws the PDF report as a card with a file icon made of plain views, a name and a line of
 * details. It takes no props and has no press handler; `Conversation` wraps it in the `Reveal`
 * that brings it in.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { rowCard } from '@/ui/tokens/shape';
import { SceneText } from '../scene/SceneText';

export function FileCard() {
  const t = useT();
  return (
    <View style={styles.card}>
      <View style={styles.icon}>
        <View style={styles.fold} />
        <SceneText style={styles.kind}>PDF</SceneText>
      </View>
      <View style={styles.texts}>
        <SceneText numberOfLines={1} style={styles.name}>
          {t('help.aiChatDemoFileName')}
        </SceneText>
        <SceneText style={styles.meta}>{t('trn.chat.fileMeta')}</SceneText>
      </View>
    </View>
  );
}

/**
 * The fold is an 18-wide square turned by 45 degrees whose centre lies 2 inside the icon's top and
 * right edges; the icon's `overflow: 'hidden'` cuts it down to a folded corner. The icon's 48 and
 * the vertical padding of 18 make 66, within the card's `minHeight` of 68.
 */
const styles = StyleSheet.create({
  card: {
    ...rowCard,
    alignItems: 'center',
    minHeight: 68,
    paddingVertical: 9,
    gap: 11,
    borderRadius: 16,
  },
  icon: {
    width: 38,
    height: 48,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderRadius: 7,
    backgroundColor: colors.bad,
  },
  fold: {
    position: 'absolute',
    top: -7,
    right: -7,
    width: 18,
    height: 18,
    backgroundColor: '#EF8992',
    transform: [{ rotate: '45deg' }],
  },
  kind: { marginBottom: 7, fontFamily: fonts.bodyBold, fontSize: 9.5, color: '#FFFFFF' },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 18 },
  meta: { fontSize: 12, lineHeight: 15, color: colors.textTertiary },
});
