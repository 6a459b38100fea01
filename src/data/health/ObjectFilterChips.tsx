/*
 * Offers two filters, all objects or those needing attention, as chips whose colours fade on a
 * change. The parent owns the chosen value; each chip gets a selected flag and animates towards
 * it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import type { ObjectFilter } from './health';

/**
 * Taken out of the palette so that the animated styles below capture just these values.
 */
const { card, line, brand, brandSoft, textSecondary } = colors;

export function ObjectFilterChips({
  value,
  onChange,
}: {
  value: ObjectFilter;
  onChange: (value: ObjectFilter) => void;
}) {
  const t = useT();
  return (
    <View style={styles.chips}>
      <FilterChip
        label={t('mng.data.filterAll')}
        selected={value === 'all'}
        onPress={() => onChange('all')}
      />
      <FilterChip
        label={t('mng.data.filterAttention')}
        selected={value === 'attention'}
        onPress={() => onChange('attention')}
      />
    </View>
  );
}

function FilterChip({
  label,
  selected,
  onPress,
}: {
  label: string;
  selected: boolean;
  onPress: () => void;
}) {
  // Runs between 0 and 1 over 250 ms. Fill, border and text colour all read this one value and so
  // change in step.
  const on = useDerivedValue(() => withTiming(selected ? 1 : 0, { duration: 250 }));
  // When selected, the border ends in the same colour as the fill and stops being visible.
  const fill = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(on.get(), [0, 1], [card, brandSoft]),
    borderColor: interpolateColor(on.get(), [0, 1], [line, brandSoft]),
  }));
  const ink = useAnimatedStyle(() => ({
    color: interpolateColor(on.get(), [0, 1], [textSecondary, brand]),
  }));

  function press() {
    // Pressing the chosen chip again does nothing: no haptic and no callback, and the filter can't
    // be switched off this way.
    if (selected) return;
    tap();
    onPress();
  }

  return (
    <Pressable role="button" {...selectedProps(selected)} onPress={press}>
      <Animated.View style={[styles.chip, fill]}>
        <Animated.Text style={[styles.label, ink]}>{label}</Animated.Text>
      </Animated.View>
    </Pressable>
  );
}

/**
 * A radius of half the height, 18 of 36, gives the chip round ends.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 14 },
  chip: {
    justifyContent: 'center',
    height: 36,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderWidth: 1,
  },
  label: { fontFamily: fonts.bodySemi, fontSize: 14 },
});
