import type { Store } from './store';

/** Overwrites some fields of a store's object; nobody is notified when all of them are identical already. */
export function patchStore<T extends object>(store: Store<T>, changes: Partial<T>): void {
  const current = store.get();
  const names = Object.keys(changes) as (keyof T)[];
  if (names.some((name) => !Object.is(current[name], changes[name])))
    store.set({ ...current, ...changes });
}
