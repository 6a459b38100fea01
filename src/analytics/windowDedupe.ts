/** Lets each key through once per time window. */
export function createWindowDedupe(now: () => number, maxKeys = 200) {
  const passedAt = new Map<string, number>();
  return {
    /** True when the key did not pass within the window; refused attempts do not prolong it. */
    fresh(key: string, windowMs: number): boolean {
      const last = passedAt.get(key);
      const time = now();
      if (last !== undefined && time - last < windowMs) return false;
      passedAt.set(key, time);
      if (passedAt.size > maxKeys) passedAt.clear();
      return true;
    },
    clear: () => passedAt.clear(),
  };
}
