/*
 * Draws strings as small styled labels inside one Private container, without state or handlers.
 */
import { StyleSheet, View } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';

/** Names as a wrapping row of tags that can't be pressed. */
export function NameTags({ names }: { names: readonly string[] }) {
  // Names may repeat, so the index is the key; that works because the tags keep no state.
  return (
    <Private style={styles.row}>
      {names.map((name, index) => (
        <View key={index} style={styles.tag}>
          <AppText style={styles.name}>{name}</AppText>
        </View>
      ))}
    </Private>
  );
}

/**
 * The maximum width makes a long name wrap inside its tag instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: { ...cardBase, maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 7 },
  name: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
});
