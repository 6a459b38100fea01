/** Runs at most `slots` tasks at a time, in the order of arrival. */
export function createSlotQueue(slots: number) {
  let held = 0;
  const waiting: (() => void)[] = [];

  return async <T>(task: () => Promise<T>): Promise<T> => {
    if (held < slots) held += 1;
    else await new Promise<void>((resolve) => waiting.push(resolve));
    try {
      return await task();
    } finally {
      // Handed over directly, so that a newcomer can't jump the queue.
      const next = waiting.shift();
      if (next) next();
      else held -= 1;
    }
  };
}
