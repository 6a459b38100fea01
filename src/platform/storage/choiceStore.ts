import { keyValueStore } from './keyValueStore';
import { tabStorage } from './tabStorage';

/** What was chosen last. A reloaded browser tab finds its own choice, not one made in another tab since. */
export const choiceStore = {
  get: async (key: string): Promise<string | null> => tabStorage.get(key) ?? keyValueStore.get(key),
  set(key: string, choice: string): Promise<void> {
    tabStorage.set(key, choice);
    return keyValueStore.set(key, choice);
  },
};
