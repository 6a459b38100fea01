/*
 * Draws a filled circle, rounded by half its size: 3.5 for the default 7.
 */
import { View } from 'react-native';

export function Dot({ color, size = 7 }: { color: string; size?: number }) {
  return (
    <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }} />
  );
}
