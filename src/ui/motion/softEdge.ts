import { withAlpha } from '../tokens/colors';

/** The gradient under which clipped content fades into its surface, from the clear top to the solid bottom. */
export const SOFT_EDGE_STOPS = [0, 0.4, 0.75, 1] as const;

export function softEdgeColors(surface: string) {
  return [
    withAlpha(surface, 0),
    withAlpha(surface, 0.4),
    withAlpha(surface, 0.82),
    surface,
  ] as const;
}
