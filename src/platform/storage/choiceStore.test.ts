/*
 * Checks that a tab's own value wins over the shared one. A map replaces the tab's storage, and a
 * direct write to `keyValueStore` plays another tab.
 */
import { choiceStore } from './choiceStore';
import { keyValueStore } from './keyValueStore';

const mockTab = new Map<string, string | null>();
jest.mock('./tabStorage', () => ({
  tabStorage: {
    get: (key: string) => mockTab.get(key) ?? null,
    set: (key: string, text: string | null) => mockTab.set(key, text),
  },
}));

test('a reloaded tab finds what it has shown, chosen there or not, and a new one the last choice of all', async () => {
  await keyValueStore.set('org', 'a');
  const chosenInAnotherTab = (choice: string) => keyValueStore.set('org', choice);
  expect(await choiceStore.get('org')).toBe('a');
  await chosenInAnotherTab('b');
  // The first read has copied `a` into the tab, so the later `b` goes unseen.
  expect(await choiceStore.get('org')).toBe('a');
  await choiceStore.set('org', 'c');
  await chosenInAnotherTab('b');
  expect(await choiceStore.get('org')).toBe('c');
  // An empty map makes this a new tab.
  mockTab.clear();
  expect(await choiceStore.get('org')).toBe('b');
});
