import { useSyncExternalStore } from 'react';

/** An observable value that is replaced as a whole. */
export type Store<T> = {
  get(): T;
  set(value: T): void;
  /** Keeps the old object when the new one is JSON-equal, so that nothing re-renders. */
  setIfChanged(value: T): void;
  subscribe(listener: () => void): () => void;
  useValue(): T;
  useSelector<S>(select: (value: T) => S): S;
};

export function createStore<T>(initial: T): Store<T> {
  let current = initial;
  const listeners = new Set<() => void>();

  function get() {
    return current;
  }

  function set(value: T) {
    if (Object.is(value, current)) return;
    current = value;
    // Iterated live: a listener removed by an earlier one is not called.
    for (const listener of listeners) listener();
  }

  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  return {
    get,
    set,
    setIfChanged(value) {
      if (!sameJson(value, current)) set(value);
    },
    subscribe,
    useValue: () => useSyncExternalStore(subscribe, get, get),
    useSelector(select) {
      const selected = () => select(current);
      return useSyncExternalStore(subscribe, selected, selected);
    },
  };
}

type Readable<T> = Pick<Store<T>, 'get' | 'subscribe'>;

/** For a store that arrives as a prop or from state: React Compiler skips components that call its own hooks. */
export function useStoreValue<T>(store: Readable<T>): T {
  return useSyncExternalStore(store.subscribe, store.get, store.get);
}

/** The same for a part of the value. */
export function useStoreSelector<T, S>(store: Readable<T>, select: (value: T) => S): S {
  const selected = () => select(store.get());
  return useSyncExternalStore(store.subscribe, selected, selected);
}

export function sameJson(one: unknown, other: unknown): boolean {
  return Object.is(one, other) || JSON.stringify(one) === JSON.stringify(other);
}
