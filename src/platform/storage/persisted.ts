import { createTaskChain } from '@/lib/async/taskChain';
import { onSessionReset } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { guardUnload } from '../system/unloadGuard';
import { keyValueStore } from './keyValueStore';
import { otherTabs } from './otherTabs';
import { isEpochOver } from './sessionEpoch';
import { sessionFiles } from './sessionFiles';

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
  /** Stores a text as it is, not as JSON. Both are read. */
  plainText?: boolean;
  /** Other browser tabs edit it too: each edit is made to what is stored by then, not to this tab's copy. */
  shared?: boolean;
  /** Each browser tab has a value of its own, and takes over the one that a closed or reloaded tab has left. */
  perTab?: boolean;
};

export type Persisted<T> = ReturnType<typeof createPersisted<T>>;

/** Stored beside each session value, so that logout finds it without loading the feature that wrote it. */
const SESSION_MARK = 'pelmora.session:';

async function setMarked(key: string, text: string) {
  await keyValueStore.set(SESSION_MARK + key, '1');
  await keyValueStore.set(key, text);
}

async function removeMarked(key: string) {
  await keyValueStore.remove(key);
  await keyValueStore.remove(SESSION_MARK + key);
}

/** One queue for all values: a write that overtook the logout after it would bring the value back. */
const inOrder = createTaskChain();

/** A JSON value that survives a restart. Nothing here rejects: without storage it lasts as long as the process. */
export function createPersisted<T>(key: string, options: Options<T>) {
  const { lifetime, fallback, parse, plainText, toStored = (all: T): unknown => all } = options;
  const { isPartlyStored } = options;
  const value = createStore(fallback);
  const loaded = createStore(false);
  let loading: Promise<void> | null = null;
  /** Edits made before the stored value was read; they are replayed on top of it. */
  let earlyEdits: ((value: T) => T)[] = [];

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
    if (stored !== null) await setMarked(ownKey(), stored).catch(() => {});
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
    try {
      if (await isForeign()) return;
      if (Object.is(next, fallback)) return await remove(ownKey());
      const stored = toStored(next);
      const text = plainText ? String(stored) : JSON.stringify(stored);
      await (lifetime === 'session' ? setMarked : keyValueStore.set)(ownKey(), text);
    } catch {}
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

  /** Takes effect at once; resolves when it is stored. */
  async function update(edit: (value: T) => T): Promise<void> {
    const next = edit(value.get());
    if (!loaded.get()) earlyEdits.push(edit);
    const stored = loaded.get()
      ? inOrder(async () => write(options.shared ? edit(await read()) : next))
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

/**
 * Removes every stored "session" value, including those that this run never loaded, and the session's files. Once
 * another tab has signed somebody in, they are that user's and stay.
 */
export function removeSessionValues(): Promise<void> {
  return inOrder(async () => {
    if (await isEpochOver()) return;
    void sessionFiles.clear();
    const keys = await keyValueStore.keys().catch(() => []);
    const marks = keys.filter((key) => key.startsWith(SESSION_MARK));
    await Promise.allSettled(marks.map((mark) => removeMarked(mark.slice(SESSION_MARK.length))));
  });
}

/** Removes values that earlier versions stored under keys no longer read. */
export function removeObsoleteValues(keyPattern: RegExp): Promise<void> {
  return inOrder(async () => {
    const keys = await keyValueStore.keys().catch(() => []);
    await Promise.allSettled(keys.filter((key) => keyPattern.test(key)).map(keyValueStore.remove));
  });
}
