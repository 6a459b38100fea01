import { secureStore } from './secureStore';
import type { TabStorage } from './tabStorage.types';

/**
 * An app has no page to reload, but Android ends it while one looks for the sign-in code. Only the link has to outlive
 * that. It is kept with the secrets, as whoever has an invitation's token can join.
 */
const KEPT = 'pelmora.link';

export const tabStorage: TabStorage = {
  get(key) {
    try {
      return key === KEPT ? secureStore.readAtStart(key) : null;
    } catch {
      return null;
    }
  },
  set(key, text) {
    if (key !== KEPT) return;
    if (text === null) return void secureStore.remove(key).catch(() => {});
    try {
      secureStore.writeForStart(key, text);
    } catch {}
  },
};
