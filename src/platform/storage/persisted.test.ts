import { resetSessionState } from '@/lib/state/sessionReset';
import { isUnloadGuarded } from '../system/unloadGuard';
import { keyValueStore } from './keyValueStore';
import { createPersisted, type Persisted } from './persisted';
import { removeSessionValues } from './sessionValues';

jest.mock('./otherTabs', () => ({
  otherTabs: {
    ownKey: (key: string) => `${key}@this`,
    // Every other tab is closed.
    abandonedKeys: async (key: string, keys: string[]) =>
      keys.filter((other) => other === key || other === `${key}@closed`),
    onChange: () => {},
  },
}));

const list = (key: string, lifetime: 'session' | 'device' = 'session') =>
  createPersisted<string[]>(key, {
    lifetime,
    fallback: [],
    parse: (stored) => (Array.isArray(stored) ? stored : undefined),
  });

/**
 * Memory is reset first; the returned promise is for the stored values, so a test has to await it
 * before it reads storage.
 */
function signOut() {
  resetSessionState();
  return removeSessionValues();
}

// `{` throws in `JSON.parse`, while `5` and `null` are valid JSON that `parse` refuses; both ways
// end in the fallback.
test.each(['{', '5', 'null'])('a stored %s gives the fallback', async (stored) => {
  await keyValueStore.set('broken', stored);
  expect(await list('broken').load()).toEqual([]);
});

test('a plain text is stored as it is, and read in its JSON form too', async () => {
  const parse = (stored: unknown) => (typeof stored === 'string' ? stored : undefined);
  const open = () =>
    createPersisted('country', { lifetime: 'device', fallback: '', plainText: true, parse });
  // The leading quote makes `fromText` parse this as JSON; the `UZ` stored later has none and is
  // taken as it stands.
  await keyValueStore.set('country', '"KZ"');
  const country = open();
  expect(await country.load()).toBe('KZ');
  await country.set('UZ');
  expect(await keyValueStore.get('country')).toBe('UZ');
  expect(await open().load()).toBe('UZ');
});

test('an edit made before the stored value is read is added to it', async () => {
  await list('drafts').set(['old']);
  const drafts = list('drafts');
  // Nothing is loaded yet, so the edit is applied to the empty fallback at once and also kept, to
  // be replayed on `['old']` after the read.
  const saving = drafts.update((held) => [...held, 'new']);
  expect(drafts.get()).toEqual(['new']);
  await saving;
  expect(await list('drafts').load()).toEqual(['old', 'new']);
});

test('a logout wins over reads and writes in flight, and keeps device values', async () => {
  await list('reading').set(['mine']);
  const [reading, writing, kept] = [list('reading'), list('writing'), list('kept', 'device')];
  // Loaded first, so that its `set` goes straight to a write. `kept` is not loaded, so its edit
  // goes through `load` instead. Neither is awaited before the logout.
  await writing.load();
  void reading.load();
  void writing.set(['mine']);
  void kept.set(['any']);
  await signOut();
  expect([reading.get(), await reading.load(), await writing.load()]).toEqual([[], [], []]);
  expect(await list('kept', 'device').load()).toEqual(['any']);
});

test.each<[string, (inbox: Persisted<string[]>) => Promise<unknown>]>([
  ['is read', (inbox) => list('inbox').set(['new']).then(inbox.load)],
  ['is set', (inbox) => inbox.load().then(() => inbox.set(['new']))],
  ['is set before the read', (inbox) => inbox.set(['new'])],
])(
  'what a subscriber takes out as soon as it %s is taken once, and not stored',
  async (_, fill) => {
    await signOut();
    const inbox = list('inbox');
    const taken: string[] = [];
    inbox.subscribe(() => {
      // Clearing notifies this subscriber again, now with an empty list; the return ends the
      // recursion.
      if (inbox.get().length === 0) return;
      taken.push(...inbox.get());
      // While `loaded` is false, this clear joins the early edits, which `load` checks again after
      // `value.set`. On a loaded value it is a write of its own, behind the one for `['new']`.
      // Either way the key ends up removed.
      void inbox.clear();
    });
    await fill(inbox);
    expect(await list('inbox').load()).toEqual([]);
    expect(taken).toEqual(['new']);
  },
);

test('fast typing stores the newest text, not every letter', async () => {
  const draft = list('letters');
  await draft.load();
  const set = jest.spyOn(keyValueStore, 'set');
  // All eleven updates are made before a queued write compares its value with `newest`, so only
  // the last one matches and is stored.
  await Promise.all([...'a long text'].map((letter) => draft.update((all) => [...all, letter])));
  // Counts just the JSON arrays, whatever else passes through `set`.
  const writes = set.mock.calls.filter(([, text]) => text.startsWith('['));
  expect(writes).toEqual([['letters', JSON.stringify([...'a long text'])]]);
  set.mockRestore();
});

test('a browser asks before a reload while something typed can’t be stored', async () => {
  const draft = createPersisted('typed', {
    lifetime: 'session',
    isTyped: true,
    fallback: '',
    parse: String,
  });
  // With `isTyped`, a failed write takes an unload guard and keeps its release, which the next
  // write calls when it ends.
  const full = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full'));
  await draft.set('a long text');
  expect(isUnloadGuarded()).toBe(true);
  full.mockRestore();
  await draft.set('a text');
  expect(isUnloadGuarded()).toBe(false);
});

describe('a value of one browser tab', () => {
  const open = () =>
    createPersisted('draft', {
      lifetime: 'session',
      perTab: true,
      fallback: '',
      parse: (stored) => (typeof stored === 'string' ? stored : undefined),
    });

  beforeEach(signOut);
  afterEach(() => jest.restoreAllMocks());

  // `takeAbandoned` returns the text it has read even if storing it under the new key fails.
  test.each(['draft', 'draft@closed'])(
    'is taken over from "%s", even into full storage',
    async (key) => {
      await keyValueStore.set(key, '"typed"');
      jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full'));
      expect(await open().load()).toBe('typed');
    },
  );

  test('leaves nothing behind once it is empty', async () => {
    const draft = open();
    await draft.set('typed');
    await draft.clear();
    // `includes` also finds a key that has `draft@` further in, not just one that starts with it.
    expect((await keyValueStore.keys()).filter((key) => key.includes('draft@'))).toEqual([]);
  });
});
