import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

type Props = {
  children: ReactNode;
  /** How far the scroller reaches beyond both sides of its parent. */
  bleed?: number;
  column?: boolean;
  testID?: string;
};

export function FollowupRow({ children, bleed = 0, column = false, testID }: Props) {
  if (column) {
    return (
      <View testID={testID} style={styles.column}>
        {children}
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      // Its chips are disabled while a question runs, and a keyboard must still reach it.
      tabIndex={0}
      testID={testID}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ marginHorizontal: -bleed }}
      contentContainerStyle={[styles.row, { paddingHorizontal: bleed }]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: 8 },
  row: { gap: 8 },
});
