import { keyValueStore } from './keyValueStore';
import { tabStorage } from './tabStorage';

/** What was chosen last. A reloaded browser tab finds what it had before, not what another tab has chosen since. */
export const choiceStore = {
  async get(key: string): Promise<string | null> {
    const last = tabStorage.get(key) ?? (await keyValueStore.get(key));
    // Most tabs choose nothing, and stay with what they have found. A choice made during the read is newer.
    if (tabStorage.get(key) === null) tabStorage.set(key, last);
    return last;
  },
  set(key: string, choice: string): Promise<void> {
    tabStorage.set(key, choice);
    return keyValueStore.set(key, choice);
  },
};
