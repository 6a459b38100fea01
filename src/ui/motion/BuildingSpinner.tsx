/*
 * Shows a rainbow spinner, or a still dot in the brand's colour when motion is reduced.
 */
import { View } from 'react-native';
import { colors } from '../tokens/colors';
import { RainbowSpinner } from './RainbowSpinner';
import { useReducedMotionSetting } from './reducedMotion';

/** Marks an item that the service is still building. */
export function BuildingSpinner({ size = 12 }: { size?: number }) {
  const reducedMotion = useReducedMotionSetting();
  if (!reducedMotion) return <RainbowSpinner size={size} />;
  // At the default size of 12 the dot is 7.2 across with a radius of 3.6, a full circle.
  const dot = { width: size * 0.6, height: size * 0.6, borderRadius: size * 0.3 };
  return <View testID="building-dot" style={[dot, { backgroundColor: colors.brand }]} />;
}
