/** Gives the next number in [low, high). The order of the draws decides the figures. */
export type Draw = (low: number, high: number) => number;

/** A mulberry32 generator, seeded with the FNV-1a hash of the text's UTF-16 code units. */
export function seededDraws(seed: string): Draw {
  let state = 0x811c9dc5;
  for (let index = 0; index < seed.length; index += 1)
    state = Math.imul(state ^ seed.charCodeAt(index), 0x01000193);
  return (low, high) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return low + (((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32) * (high - low);
  };
}

export const roundTo = (value: number, step: number) => Math.round(value / step) * step;

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** The total split by weight, in thousands; no part is below 1. */
export function spreadThousands(weights: readonly number[], total: number): number[] {
  const whole = sum(weights);
  return weights.map((weight) => Math.max(1, Math.round(((weight / whole) * total) / 1000)));
}

/** Whole percents near the base weights; the first takes up the rounding, so that they make 100. */
export function wholeShares(base: readonly number[], draw: Draw): number[] {
  const weights = base.map((weight) => weight * draw(0.85, 1.15));
  const shares = weights.map((weight) => Math.round((weight / sum(weights)) * 100));
  return shares.map((share, index) => (index === 0 ? share + 100 - sum(shares) : share));
}

export const indexOfMax = (values: readonly number[]) => values.indexOf(Math.max(...values));
