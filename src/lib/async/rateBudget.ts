type Rate = { burst: number; perSecond: number };

/** Says whether one more is allowed: `burst` at once, then as many as come back with time. */
export function createRateBudget(
  { burst, perSecond }: Rate,
  now: () => number = Date.now,
): () => boolean {
  let left = burst;
  let countedAt = now();
  return () => {
    const time = now();
    left = Math.min(burst, left + (Math.max(0, time - countedAt) / 1000) * perSecond);
    countedAt = time;
    if (left < 1) return false;
    left -= 1;
    return true;
  };
}
