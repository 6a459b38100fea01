import { withAlpha } from '../tokens/colors';

/** The stops of a gradient in one colour: its alphas, each weakened by `strength`. */
export function tones(
  color: string,
  [first, second, ...others]: readonly [number, number, ...number[]],
  strength = 1,
): [string, string, ...string[]] {
  const tone = (alpha: number) => withAlpha(color, alpha * strength);
  return [tone(first), tone(second), ...others.map(tone)];
}
