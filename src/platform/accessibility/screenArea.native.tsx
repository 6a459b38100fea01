import { StyleSheet, View } from 'react-native';
import { inertProps } from './inertProps';
import type { ScreenAreaProps } from './screenArea.types';

export function ScreenArea({ active, children }: ScreenAreaProps) {
  return (
    // Without `collapsable` each change would take the children, web views among them, out of their native parent.
    <View collapsable={false} style={styles.area} {...(!active && inertProps)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
