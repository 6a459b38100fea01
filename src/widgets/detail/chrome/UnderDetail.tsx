import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Store } from '@/lib/state/store';
import { inertProps } from '@/platform/accessibility/inertProps';

type Props = { covered: Store<boolean>; children: ReactNode };

/** What an open detail covers. It stays mounted, so its pages don't reload, but is neither drawn nor reachable. */
export function UnderDetail({ covered, children }: Props) {
  const hidden = covered.useValue();
  return (
    // Flattening it on and off would move every web view to another parent.
    <View
      collapsable={false}
      style={[styles.fill, hidden && styles.hidden]}
      {...(hidden ? inertProps : null)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { opacity: 0 } });
