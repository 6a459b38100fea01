import { createSessionStore } from './sessionReset';

/**
 * A request that one feature posts and another handles once it is mounted and ready. It stays pending until it
 * is cleared, replaced by a newer one, or the user signs out. The features' intents are in `session/intents`: one
 * feature posts, the home screen shows the tab that is meant, and that tab's screen consumes the intent.
 */
export function createIntent<T>() {
  const pending = createSessionStore<T | null>(null);
  return {
    post: (intent: T) => pending.set(intent),
    usePending: pending.useValue,
    get: pending.get,
    clear: () => pending.set(null),
    /** Returns the pending intent and clears it. */
    take(): T | null {
      const intent = pending.get();
      pending.set(null);
      return intent;
    },
  };
}
