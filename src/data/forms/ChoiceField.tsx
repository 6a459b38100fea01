/*
 * Draws a label over a wrapping row of chips and marks the one whose value equals the current
 * value. It holds no state: a press reports the option's value, and the mark moves once the parent
 * passes that value back.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/ui/controls/Chip';
import { AppText } from '@/ui/text/AppText';
import { field } from './wizardStyles';

type Props<Value> = {
  label: string;
  /**
   * Values serve as React keys, so they must differ within one list.
   */
  options: { value: Value; label: string }[];
  value: Value;
  disabled?: boolean;
  onChange: (value: Value) => void;
};

/** A labelled choice of one among a few. */
export function ChoiceField<Value extends string>({
  label,
  options,
  value,
  disabled,
  onChange,
}: Props<Value>) {
  return (
    <View role="group" aria-label={label} style={field.wrap}>
      <AppText style={field.label}>{label}</AppText>
      <View style={styles.chips}>
        {options.map((option) => (
          <Chip
            key={option.value}
            label={option.label}
            selected={option.value === value}
            disabled={disabled}
            onPress={() => onChange(option.value)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
});
