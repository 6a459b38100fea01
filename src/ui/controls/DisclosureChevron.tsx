/*
 * Draws a chevron that turns by half a circle between its two states, using a CSS transition of
 * Reanimated rather than a shared value.
 */
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Path, Svg } from '@/platform/display/svg';
import { colors } from '../tokens/colors';

type DisclosureChevronProps = { open: boolean; size?: number; color?: string };

/** Points down, and up once the block under it is open. */
export function DisclosureChevron({
  open,
  size = 16,
  color = colors.textTertiary,
}: DisclosureChevronProps) {
  // A new `open` changes the angle and the transition fills in the turn over 220 ms. With reduced
  // motion the duration is 0, so the chevron flips at once.
  const turn = {
    width: size,
    height: size,
    transform: [{ rotate: open ? '180deg' : '0deg' }],
    transitionProperty: 'transform',
    transitionDuration: useReducedMotion() ? 0 : 220,
  } as const;
  return (
    <Animated.View style={turn}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path
          d="M6 9l6 6 6-6"
          fill="none"
          stroke={color}
          strokeWidth={1.8}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Animated.View>
  );
}
