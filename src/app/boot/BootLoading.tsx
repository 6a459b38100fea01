import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import { RainbowSpinner } from '../../ui/motion/RainbowSpinner';

export function BootLoading() {
  const t = useT();
  return (
    <View style={styles.whole}>
      <RainbowSpinner size={28} accessibilityLabel={t('common.loading')} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
