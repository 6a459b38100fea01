import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';

/** A scrolling page of named states, for the sections that are no screen of their own. */
export function States({ children }: { children: ReactNode }) {
  return <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>;
}

export function State({
  name,
  row,
  children,
}: {
  name: string;
  row?: boolean;
  children: ReactNode;
}) {
  return (
    <View>
      <AppText variant="caption" style={styles.name}>
        {name}
      </AppText>
      <View style={row && styles.row}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, gap: 20 },
  name: { marginBottom: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 14 },
});
