/*
 * Draws a wrapping row of chips from a list of presets, marks the one with the chosen id and
 * reports a pressed one by its id.
 */
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { Chip } from '@/ui/controls/Chip';

type Props<Id extends string> = {
  presets: readonly { id: Id; labelKey: TextKey }[];
  /**
   * Null leaves each chip unselected, as when a custom range is chosen.
   */
  chosenId: string | null;
  onChoose: (id: Id) => void;
};

export function PresetChips<Id extends string>({ presets, chosenId, onChoose }: Props<Id>) {
  const t = useT();
  return (
    <View style={styles.chips}>
      {presets.map(({ id, labelKey }) => (
        <Chip
          key={id}
          label={t(labelKey)}
          selected={id === chosenId}
          onPress={() => onChoose(id)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
