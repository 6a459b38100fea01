import { createStore, type Store } from './store';

const resets = new Set<() => void>();
let generation = 0;

/**
 * Registers what to forget at logout and when the session is lost. Call it at module level, next to the state:
 * a module that was never loaded has nothing in memory.
 */
export function onSessionReset(reset: () => void): void {
  resets.add(reset);
}

/** A store that returns to `initial` at logout. */
export function createSessionStore<T>(initial: T): Store<T> {
  const store = createStore(initial);
  onSessionReset(() => store.set(initial));
  return store;
}

/** A map that is emptied at logout. */
export function createSessionMap<Key, Value>(): Map<Key, Value> {
  const map = new Map<Key, Value>();
  onSessionReset(() => map.clear());
  return map;
}

/** Call before an `await`; afterwards the result tells whether the same user is still signed in. */
export function sessionGuard(): () => boolean {
  const startedIn = generation;
  return () => startedIn === generation;
}

/** Runs every registered reset. */
export function resetSessionState(): void {
  generation += 1;
  for (const reset of resets) {
    try {
      reset();
    } catch {
      // One failure must not leave the other stores filled for the next user.
    }
  }
}
