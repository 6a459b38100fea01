import { createStore } from '@/lib/state/store';
import { withChunkRecovery } from '@/platform/version/chunkRecovery';

/**
 * Code that is imported on demand: the one loader under `lazyScreen` and `lazySheet`. `React.lazy` caches a failed
 * import, so it can't retry, and Suspense holds a fallback for a third of a second.
 */
export function lazyModule<Module>(importModule: () => Promise<Module>) {
  const loaded = createStore<Module | null>(null);
  let inFlight: Promise<void> | null = null;

  function fetchOnce(): Promise<void> {
    if (loaded.get()) return Promise.resolve();
    return (inFlight ??= importModule()
      .then(loaded.set)
      .finally(() => (inFlight = null)));
  }

  return {
    /** Null until it has loaded. */
    useModule: loaded.useValue,
    /** For code that somebody is waiting for. Rejects when it can't be had; the next call tries again. */
    load: () => withChunkRecovery(fetchOnce),
    /** Fails silently and never reloads the page: nobody has asked for this code yet. */
    preload: () => void fetchOnce().catch(() => {}),
  };
}
