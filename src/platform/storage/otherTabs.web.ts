import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  onChange(key, listener) {
    window.addEventListener('storage', (event) => {
      if (event.key === key || event.key === null) listener();
    });
    // A page in the back/forward cache gets no storage events.
    window.addEventListener('pageshow', listener);
  },
  async withLock(name, task) {
    let started = false;
    try {
      return await navigator.locks.request(name, () => {
        started = true;
        return task();
      });
    } catch (error) {
      if (started) throw error;
      return task(); // locks are unavailable on plain HTTP and where storage is blocked
    }
  },
};
