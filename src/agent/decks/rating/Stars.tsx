/*
 * Draws five stars as a radio group and reports a press as a number from 1 to 5. It keeps no
 * state: the filled stars follow `value`, so a press shows only once the parent passes the new
 * number back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Path, Svg } from '@/platform/display/svg';
import { colors } from '@/ui/tokens/colors';

/**
 * Drawn in a 24 by 24 box, which the `viewBox` below scales to `size`.
 */
const STAR = 'M12 2.8l2.8 5.8 6.4.9-4.6 4.5 1.1 6.3L12 17.3l-5.7 3 1.1-6.3L2.8 9.5l6.4-.9z';

type Props = { value: number | null; size: number; gap: number; onPick: (stars: number) => void };

export function Stars({ value, size, gap, onPick }: Props) {
  const t = useT();
  // With a value of 3, stars 1 to 3 are filled but only the third is checked, as a radio group has
  // one choice. Null fills and checks none. A hit slop of half the gap makes neighbouring press
  // areas meet without overlapping.
  return (
    <View role="radiogroup" style={[styles.row, { gap }]}>
      {[1, 2, 3, 4, 5].map((n) => (
        <Pressable
          key={n}
          role="radio"
          aria-checked={value === n}
          aria-label={t('agent.rateStar', { n })}
          hitSlop={gap / 2}
          style={({ pressed }) => pressed && styles.pressed}
          onPress={() => onPick(n)}
        >
          <Svg width={size} height={size} viewBox="0 0 24 24">
            <Path
              d={STAR}
              stroke={colors.card}
              strokeWidth={1.5}
              strokeLinejoin="round"
              fill={n <= (value ?? 0) ? colors.card : 'none'}
            />
          </Svg>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
