/** A deterministic number in [0, 1) for a seed, so that sample figures are stable across requests. */
export function seededRandom(...seed: (string | number)[]): number {
  let hash = 2166136261;
  for (const char of seed.join('/')) {
    hash = Math.imul(hash ^ char.charCodeAt(0), 16777619);
  }
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** A factor around 1, at most `spread` away from it. */
export function jitter(spread: number, ...seed: (string | number)[]): number {
  return 1 + spread * (2 * seededRandom(...seed) - 1);
}

export function pick<T>(list: readonly T[], ...seed: (string | number)[]): T {
  const found = list[Math.floor(seededRandom(...seed) * list.length)];
  if (found === undefined) throw new Error(`Nothing to pick from for ${seed.join('/')}`);
  return found;
}

/** Splits a whole number by weights into whole parts that add up to it. */
export function split(total: number, weights: number[]): number[] {
  const sum = weights.reduce((a, b) => a + b, 0);
  let seen = 0;
  let given = 0;
  return weights.map((weight) => {
    seen += weight;
    const upTo = sum > 0 ? Math.round((total * seen) / sum) : 0;
    const part = upTo - given;
    given = upTo;
    return part;
  });
}
