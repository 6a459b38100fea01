import { isUnloadGuarded } from '../system/unloadGuard';
import type { OnRecovery, WithChunkRecovery } from './chunkRecovery.types';
import { OutdatedPage } from './outdatedPage';

const RELOADED_BUILD = 'pelmora.reloadedBuild';
const PROBE_TIMEOUT_MS = 5_000;

/** The page's own scripts have content hashes in their names. Read before any chunk adds a script. */
const BUILD = Array.from(document.querySelectorAll('body script[src]'), (script) =>
  script.getAttribute('src'),
).join(' ');

const listeners = new Set<() => void>();
export const onRecovery: OnRecovery = (listener) => void listeners.add(listener);

export const withChunkRecovery: WithChunkRecovery = async (load) => {
  try {
    return await load();
  } catch (error) {
    if (!(await hostAnswers())) throw error;
  }
  try {
    // The connection may only have blinked, and a reload would lose what was typed.
    return await load();
  } catch (error) {
    if (!(await hostAnswers())) throw error;
    reloadOnce();
    throw new OutdatedPage();
  }
};

function hostAnswers(): Promise<boolean> {
  return fetch('/', { cache: 'no-store', signal: AbortSignal.timeout(PROBE_TIMEOUT_MS) }).then(
    (reply) => reply.ok,
    () => false,
  );
}

function reloadOnce() {
  if (isUnloadGuarded()) return;
  try {
    if (sessionStorage.getItem(RELOADED_BUILD) === BUILD) return;
    sessionStorage.setItem(RELOADED_BUILD, BUILD);
    for (const listener of listeners) listener();
    window.location.reload();
  } catch {
    // Without the mark a broken build would reload for ever.
  }
}
