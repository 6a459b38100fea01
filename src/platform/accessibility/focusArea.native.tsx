import { StyleSheet, View } from 'react-native';
import type { FocusAreaProps } from './focusArea.types';
import { inertProps } from './inertProps';

export function FocusArea({ active, children }: FocusAreaProps) {
  return (
    // Without `collapsable` each change would take the children, web views among them, out of their native parent.
    <View collapsable={false} style={styles.area} {...(!active && inertProps)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
