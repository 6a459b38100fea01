import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapTarget } from '../controls/TapTarget';
import { pressedFill } from '../tokens/colors';
import { radii } from '../tokens/shape';

type Props = { label: string; onPress?: () => void; children: ReactNode };

/** Makes a row of a `RowGroup` pressable; without `onPress` it is a plain row. */
export function RowButton({ label, onPress, children }: Props) {
  if (!onPress) return <View>{children}</View>;
  return (
    <TapTarget
      aria-label={label}
      onPress={onPress}
      style={styles.row}
      pressedStyle={styles.pressed}
    >
      {children}
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  // The card would clip a focus ring that lies outside the row, or that has square corners.
  row: { outlineOffset: -2, borderRadius: radii.card },
  pressed: { borderRadius: 0, backgroundColor: pressedFill },
});
