const BURST = 100;
const PER_SECOND = 2;

/** Says whether a page may make one more call: each is a signed request, and a page can post thousands a second. */
export function createCallBudget(now: () => number = Date.now): () => boolean {
  let left = BURST;
  let countedAt = now();
  return () => {
    const time = now();
    left = Math.min(BURST, left + (Math.max(0, time - countedAt) / 1000) * PER_SECOND);
    countedAt = time;
    if (left < 1) return false;
    left -= 1;
    return true;
  };
}
