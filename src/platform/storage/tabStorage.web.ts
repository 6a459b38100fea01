import type { TabStorage } from './tabStorage.types';

/** Browsers that block cookies throw on any use of it. */
export const tabStorage: TabStorage = {
  get(key) {
    try {
      return sessionStorage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key, text) {
    try {
      if (text === null) sessionStorage.removeItem(key);
      else sessionStorage.setItem(key, text);
    } catch {}
  },
};
