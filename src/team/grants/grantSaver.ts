import { createTaskChain } from '@/lib/async/taskChain';
import { sameIds } from '@/lib/idLists';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';

type Options = {
  /** The list as the service has it. */
  initial: string[];
  save: (ids: string[]) => Promise<string[]>;
  onChange: (ids: string[]) => void;
  onFailure: (error: unknown) => void;
};

/** The last queued save of each saver. */
const lastSaves = createSessionMap<object, Promise<void>>();

/** A load right after leaving an editor would otherwise read the grants from before its queued saves. */
export function grantSavesSettled(): Promise<unknown> {
  return Promise.all(lastSaves.values());
}

/**
 * Returns the function that edits a grant list optimistically. Saves run one at a time and send the newest list;
 * queued ones still go out after the screen has closed, since it has shown them as done.
 */
export function createGrantSaver({ initial, save, onChange, onFailure }: Options) {
  const enqueue = createTaskChain();
  const isSameSession = sessionGuard();
  let saved = initial;
  let wanted = initial;

  async function saveWanted() {
    const sent = wanted;
    if (sameIds(sent, saved) || !isSameSession()) return;
    try {
      saved = await save(sent);
    } catch (error) {
      onFailure(error);
    }
    // Without a newer change the service's list wins; after a failure that is the rollback.
    if (sameIds(wanted, sent)) onChange((wanted = saved));
  }

  return function update(change: (ids: string[]) => string[]) {
    onChange((wanted = change(wanted)));
    const saving = enqueue(saveWanted).then(() => {
      if (lastSaves.get(update) === saving) lastSaves.delete(update);
    });
    lastSaves.set(update, saving);
  };
}
