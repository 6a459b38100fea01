/*
 * Offers given texts as chips and hands the text of the pressed one to onPick. The chat passes the
 * options of its pending question.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/ui/controls/Chip';
import { Private } from '@/ui/feedback/Private';

type Props = { options: readonly string[]; disabled?: boolean; onPick: (option: string) => void };

/** Ready-made messages as a wrapping row of chips. */
export function QuestionOptions({ options, disabled, onPick }: Props) {
  // An empty list leaves no row and no margin, so callers needn't check first.
  if (options.length === 0) return null;
  // Keys are indexes because two options may have the same text.
  return (
    <Private testID="editor-options" style={styles.row}>
      {options.map((option, index) => (
        <View key={index} style={styles.option}>
          <Chip label={option} disabled={disabled} onPress={() => onPick(option)} />
        </View>
      ))}
    </Private>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  option: { maxWidth: '100%' },
});
