import type { OtherTabs } from './otherTabs.types';
import { tabStorage } from './tabStorage';

const STORED_ID = 'pelmora.tab';
/** Outlives a reload. A duplicated tab has the same one. */
const tabId = tabStorage.get(STORED_ID) ?? String(Math.random());
tabStorage.set(STORED_ID, tabId);

/** Begins with the time, so that names sort by age. */
const OWN_NAME = `tab-${Date.now()}-${tabId}`;
const lockOf = (name: string) => `pelmora.${name}`;
let isNamed = false;

export const otherTabs: OtherTabs = {
  ownName() {
    // Held until the page goes away, however that happens.
    if (!isNamed)
      navigator.locks?.request(lockOf(OWN_NAME), () => new Promise(() => {})).catch(() => {});
    isNamed = true;
    return OWN_NAME;
  },
  ownKey: (key) => `${key}@${otherTabs.ownName()}`,
  async abandonedKeys(key, keys) {
    // Earlier versions had one value for all tabs, under the plain key.
    const newestFirst = keys
      .filter((other) => other === key || other.startsWith(`${key}@`))
      .toSorted()
      .toReversed();
    const isOwn = (other: string) => other.endsWith(`-${tabId}`);
    const found = newestFirst.toSorted((one, other) => Number(isOwn(other)) - Number(isOwn(one)));
    const open = await Promise.all(
      found.map((other) => otherTabs.isOpen(other.slice(key.length + 1))),
    );
    return found.filter((_, index) => !open[index]);
  },
  async isOpen(name) {
    if (name === OWN_NAME) return false;
    const locks = await navigator.locks?.query().catch(() => null);
    return locks?.held?.some((lock) => lock.name === lockOf(name)) ?? false;
  },
  onChange(key, listener) {
    window.addEventListener('storage', (event) => {
      if (event.key === key || event.key === null) listener();
    });
    // A page that sleeps in the background or in the back/forward cache gets no storage events.
    window.addEventListener('pageshow', listener);
    document.addEventListener('visibilitychange', listener);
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
