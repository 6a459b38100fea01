import { View } from 'react-native';
import { withAlpha } from '@/ui/tokens/colors';

type Props = {
  /** The centre, in the parent's coordinates. */
  x: number;
  y: number;
  radius: number;
  radiusY?: number;
  /** "#RRGGBB". */
  color: string;
  /** In the centre; it falls to 0 at the rim. */
  opacity: number;
  /** A stop on the way there: a share of the radius, and the opacity at it. */
  via?: readonly [at: number, opacity: number];
};

/** A soft elliptical light. */
export function Glow({ x, y, radius, radiusY = radius, color, opacity, via }: Props) {
  const stops = [[0, opacity] as const, ...(via ? [via] : []), [1, 0] as const].map(
    ([at, alpha]) => `${withAlpha(color, alpha)} ${Math.round(at * 100)}%`,
  );
  return (
    <View
      style={{
        position: 'absolute',
        pointerEvents: 'none',
        left: x - radius,
        top: y - radiusY,
        width: 2 * radius,
        height: 2 * radiusY,
        backgroundImage: `radial-gradient(ellipse closest-side, ${stops.join(', ')})`,
      }}
    />
  );
}
