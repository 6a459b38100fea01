import { createSessionMap } from './sessionReset';

/** A screen that mounts later than this, after a slow boot for example, should not show the old reply. */
const MAX_AGE_MS = 30_000;

type Entry<T> = { request: Promise<T>; startedAt: number; reply?: T };

/** Requests started before the screen that needs them has mounted. A failed one is dropped, never reused. */
export function createPrefetchCache<T>() {
  const entries = createSessionMap<string, Entry<T>>();

  function fresh(key: string): Entry<T> | undefined {
    const entry = entries.get(key);
    return entry && Date.now() - entry.startedAt <= MAX_AGE_MS ? entry : undefined;
  }

  return {
    put(key: string, request: Promise<T>): void {
      const entry: Entry<T> = { request, startedAt: Date.now() };
      entries.set(key, entry);
      request.then(
        (reply) => (entry.reply = reply),
        () => entries.get(key) === entry && entries.delete(key),
      );
    },

    /** The reply if it has arrived, for a first render. */
    peek: (key: string): T | undefined => fresh(key)?.reply,

    /** The request, for the first load only: it and any wrong guesses are discarded. */
    take(key: string): Promise<T> | undefined {
      const entry = fresh(key);
      entries.clear();
      return entry?.request;
    },
  };
}
