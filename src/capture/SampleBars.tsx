import { View, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  heights: readonly number[];
  color: (index: number) => string | undefined;
  radius: number;
  /** The chart's height, its margins and the gap between the bars. */
  style: StyleProp<ViewStyle>;
};

/** Bars of equal width aligned to the bottom of their box. */
export function SampleBars({ heights, color, radius, style }: Props) {
  return (
    <View style={[{ flexDirection: 'row', alignItems: 'flex-end' }, style]}>
      {heights.map((height, index) => (
        <View
          key={index}
          style={{ flex: 1, height, borderRadius: radius, backgroundColor: color(index) }}
        />
      ))}
    </View>
  );
}
