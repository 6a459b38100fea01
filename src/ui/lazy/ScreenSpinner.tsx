import { StyleSheet, View } from 'react-native';
import { RainbowSpinner } from '../motion/RainbowSpinner';

/** Fills the place of a screen that is loading. */
export function ScreenSpinner() {
  return (
    <View style={styles.root}>
      <RainbowSpinner size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
