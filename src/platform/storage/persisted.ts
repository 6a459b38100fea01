import { onSessionReset } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { guardUnload } from '../system/unloadGuard';
import { keyValueStore } from './keyValueStore';
import { otherTabs } from './otherTabs';
import { isEpochOver } from './sessionEpoch';
import { inOrder, removeMarked, setMarked } from './sessionValues';

type Options<T> = {
  /** "session": removed at logout. "device": kept, so it must hold nothing that the next user may not see. */
  lifetime: 'session' | 'device';
  /** The value while nothing usable is stored. */
  fallback: T;
  /** Checks the stored JSON, which an older version may have written. Undefined or a throw means the fallback. */
  parse: (stored: unknown) => T | undefined;
  /** What to store of the value. All of it by default. */
  toStored?: (value: T) => unknown;
  /** Whether `toStored` leaves out something of the value that a reload of the page would lose. */
  isPartlyStored?: (value: T) => boolean;
  /**
   * What the user has typed or asked. It waits for them when their session expires, and a browser asks before a reload
   * while it can't be stored.
   */
  isTyped?: boolean;
  /** Stores a text as it is, not as JSON. Both are read. */
  plainText?: boolean;
  /** Other browser tabs edit it too: each edit is made to what is stored by then, not to this tab's copy. */
  shared?: boolean;
  /** Each browser tab has a value of its own, and takes over the one that a closed or reloaded tab has left. */
  perTab?: boolean;
};

export type Persisted<T> = ReturnType<typeof createPersisted<T>>;

/** A JSON value that survives a restart. Nothing here rejects: without storage it lasts as long as the process. */
export function createPersisted<T>(key: string, options: Options<T>) {
  const { lifetime, fallback, parse, plainText, toStored = (all: T): unknown => all } = options;
  const { isPartlyStored, isTyped } = options;
  const value = createStore(fallback);
  const loaded = createStore(false);
  let loading: Promise<void> | null = null;
  /** Edits made before the stored value was read; they are replayed on top of it. */
  let earlyEdits: ((value: T) => T)[] = [];
  /** Outlasts the session's end, after which the last letters are still stored for their author. */
  let newest = fallback;
  let releaseUnstored = () => {};

  function fromText(stored: string): unknown {
    return plainText && !stored.startsWith('"') ? stored : JSON.parse(stored);
  }

  const ownKey = () => (options.perTab ? otherTabs.ownKey(key) : key);

  /** The marks of closed tabs would pile up. A common key keeps its mark: another tab may be writing it just now. */
  const remove = options.perTab ? removeMarked : keyValueStore.remove;

  /** Another tab has signed somebody else in: what is stored is theirs. */
  const isForeign = async () => lifetime === 'session' && isEpochOver();

  async function takeAbandoned(): Promise<string | null> {
    if (!options.perTab) return null;
    const [left] = await otherTabs.abandonedKeys(key, await keyValueStore.keys());
    if (!left) return null;
    const stored = await keyValueStore.get(left);
    // First, as full storage has no room for both. Where it has none for the new key either, this tab still holds it.
    await removeMarked(left);
    if (stored !== null) await setMarked(ownKey(), stored, isTyped).catch(() => {});
    return stored;
  }

  async function read(): Promise<T> {
    try {
      if (await isForeign()) return fallback;
      const stored = (await keyValueStore.get(ownKey())) ?? (await takeAbandoned());
      const parsed = stored === null ? undefined : parse(fromText(stored));
      return parsed === undefined ? fallback : parsed;
    } catch {
      return fallback;
    }
  }

  async function write(next: T): Promise<void> {
    const releaseLast = releaseUnstored;
    releaseUnstored = () => {};
    try {
      if (await isForeign()) return;
      if (Object.is(next, fallback)) return await remove(ownKey());
      const stored = toStored(next);
      const text = plainText ? String(stored) : JSON.stringify(stored);
      if (lifetime === 'session') await setMarked(ownKey(), text, isTyped);
      else await keyValueStore.set(ownKey(), text);
    } catch {
      if (isTyped && !Object.is(next, fallback)) releaseUnstored = guardUnload();
    } finally {
      releaseLast();
    }
  }

  async function load(): Promise<T> {
    const edits = earlyEdits;
    loading ??= inOrder(async () => {
      const stored = await read();
      if (edits !== earlyEdits) return; // signed out meanwhile
      value.set(edits.reduce<T>((edited, edit) => edit(edited), stored));
      loaded.set(true);
      // Read again: a subscriber may have edited it just now.
      if (edits.splice(0).length > 0) await write(value.get());
    });
    await loading;
    return value.get();
  }

  /** Takes effect at once; resolves when it is stored, or a newer value is about to be. */
  async function update(edit: (value: T) => T): Promise<void> {
    const next = edit(value.get());
    newest = next;
    if (!loaded.get()) earlyEdits.push(edit);
    const stored = loaded.get()
      ? inOrder(async () => {
          if (options.shared) await write(edit(await read()));
          // Behind every letter that is typed, a slow phone's storage would be busy for seconds.
          else if (Object.is(next, newest)) await write(next);
        })
      : load();
    // Last, so that an edit made by a subscriber is stored after this one.
    value.set(next);
    await stored;
  }

  if (isPartlyStored) {
    let release = () => {};
    value.subscribe(() => {
      release();
      release = isPartlyStored(value.get()) ? guardUnload() : () => {};
    });
  }

  if (lifetime === 'session') {
    onSessionReset(() => {
      loading = null;
      earlyEdits = [];
      releaseUnstored();
      value.set(fallback);
      loaded.set(false);
    });
  }

  return {
    /** Reads storage once. Until then `get` and `useValue` give the fallback. */
    load,
    get: value.get,
    useValue: value.useValue,
    useLoaded: loaded.useValue,
    subscribe: value.subscribe,
    update,
    set: (next: T) => update(() => next),
    clear: () => update(() => fallback),
  };
}

/** One persisted value for each id, such as an organisation or a conversation. */
export function createPersistedFamily<T>(keyOf: (id: string) => string, options: Options<T>) {
  const members = new Map<string, Persisted<T>>();
  return (id: string): Persisted<T> => {
    const member = members.get(id) ?? createPersisted(keyOf(id), options);
    members.set(id, member);
    return member;
  };
}
