/*
 * Fills its parent with a centred spinner, whose translated label tells screen readers that the
 * app is loading.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';

export function BootLoading() {
  const t = useT();
  return (
    <View style={styles.root}>
      <RainbowSpinner size={28} accessibilityLabel={t('common.loading')} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
