/*
 * Centres a small spinner in the space its parent gives it, with a translated label so that
 * assistive technology can tell what is going on.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '../motion/RainbowSpinner';

/** Fills the place of a screen that is loading. */
export function ScreenSpinner() {
  const t = useT();
  return (
    <View style={styles.root}>
      <RainbowSpinner size={20} accessibilityLabel={t('common.loading')} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
