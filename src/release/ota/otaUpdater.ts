/*
 * Puts guards around the update runtime: check() decides whether to start run(), which queries and
 * then downloads, and install() restarts into a pending update. Failed runtime calls end up in the
 * `own` store instead of rejecting, so callers watch the state and not the promise.
 */
import { patchStore } from '@/lib/state/patchStore';
import { createStore } from '@/lib/state/store';
import type { Updates } from '@/platform/version/updates.types';
import { shouldCheckForUpdate } from './otaStatus';

/** What the runtime does not record by itself. */
type OwnState = { failed: boolean; restarting: boolean; lastCheckedAt?: Date };

/** The client's policy on top of the update runtime: one check at a time, and not too often. */
export function createOtaUpdater(runtime: Updates) {
  const own = createStore<OwnState>({ failed: false, restarting: false });
  const patch = (change: Partial<OwnState>) => patchStore(own, change);
  let inFlight: Promise<void> | null = null;
  // Set when an attempt starts, whereas lastCheckedAt needs a successful query. Without it, an
  // offline phone would try again on every return to the app.
  let lastAttemptAt: Date | undefined;

  async function run(isKnownAvailable: boolean) {
    patch({ failed: false });
    lastAttemptAt = new Date();
    try {
      const isAvailable = isKnownAvailable || (await runtime.check());
      // Recorded before the download, so a download that fails doesn't erase the fact that the
      // query succeeded.
      if (!isKnownAvailable) patch({ lastCheckedAt: new Date() });
      if (isAvailable) await runtime.download();
    } catch {
      patch({ failed: true });
    }
  }

  async function check({ forced }: { forced: boolean }): Promise<void> {
    if (!runtime.enabled) return;
    if (inFlight) return inFlight;
    const state = runtime.state.get();
    if (state.pending || state.restarting || state.checking || state.downloading) return;
    // Both times must be old enough: after a success at 12:00 and a failed forced try at 12:10,
    // the next unforced check is due at 12:25.
    const times = [state.lastCheckedAt ?? own.get().lastCheckedAt, lastAttemptAt];
    if (!forced && !times.every((time) => shouldCheckForUpdate(time))) return;
    // Nothing is awaited between the guard above and this assignment, so two calls can't both
    // pass.
    inFlight = run(state.available === true).finally(() => (inFlight = null));
    return inFlight;
  }

  async function install(): Promise<void> {
    if (!runtime.enabled || !runtime.state.get().pending || own.get().restarting) return;
    // Set before the reload starts, to turn away a second tap. Only a failed reload clears it,
    // which makes another try possible.
    patch({ failed: false, restarting: true });
    await runtime.reload().catch(() => patch({ failed: true, restarting: false }));
  }

  return { own, check, install };
}
