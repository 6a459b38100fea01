import type { EditIds } from '@/api/organisation/grants';
import { createTaskChain } from '@/lib/async/taskChain';
import { mergeIds, sameIds } from '@/lib/idLists';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';

export type GrantList = {
  load: () => Promise<string[]>;
  /** Applies a change to the service's newest list, and resolves to the list that it led to. */
  save: (change: EditIds) => Promise<string[]>;
};

type Options = GrantList & {
  /** The list as the service has it. */
  initial: string[];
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
 * Edits a grant list optimistically. Saves run one at a time and send the newest changes; queued ones still go out after
 * the screen has closed, since it has shown them as done.
 */
export function createGrantSaver({ initial, load, save, onChange, onFailure }: Options) {
  const enqueue = createTaskChain();
  const isSameSession = sessionGuard();
  let saved = initial;
  let wanted = initial;

  /** Shows the service's list, with whatever the user has changed since `known` still on top of it. */
  function follow(newest: string[], known: string[]) {
    saved = newest;
    onChange((wanted = mergeIds(newest, known, wanted)));
  }

  async function saveWanted() {
    const [known, sent] = [saved, wanted];
    if (sameIds(sent, known) || !isSameSession()) return;
    try {
      follow(await save((newest) => mergeIds(newest, known, sent)), sent);
    } catch (error) {
      onFailure(error);
      // A newer change stays on screen: it is saved next, and this one with it.
      if (sameIds(wanted, sent)) onChange((wanted = saved));
    }
  }

  return {
    update(change: EditIds) {
      onChange((wanted = change(wanted)));
      const saving = enqueue(saveWanted).then(() => {
        if (lastSaves.get(enqueue) === saving) lastSaves.delete(enqueue);
      });
      lastSaves.set(enqueue, saving);
    },

    /** Shows what colleagues have changed meanwhile. */
    reload: () => enqueue(async () => follow(await load(), saved)),
  };
}
