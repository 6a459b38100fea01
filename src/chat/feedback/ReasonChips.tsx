import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Chip } from '@/ui/controls/Chip';
import { REASONS, type Rating } from './reasons';

type Props = {
  rating: Rating;
  chosen: readonly (string | null)[];
  onPress: (code: string) => void;
};

export function ReasonChips({ rating, chosen, onPress }: Props) {
  const t = useT();
  return (
    <View style={styles.chips}>
      {REASONS[rating].map(({ code, label }) => (
        <Chip
          key={code}
          label={t(label)}
          selected={chosen.includes(code)}
          onPress={() => onPress(code)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 16 },
});
