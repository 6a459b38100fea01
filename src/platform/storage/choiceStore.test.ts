import { choiceStore } from './choiceStore';
import { keyValueStore } from './keyValueStore';

const mockTab = new Map<string, string | null>();
jest.mock('./tabStorage', () => ({
  tabStorage: {
    get: (key: string) => mockTab.get(key) ?? null,
    set: (key: string, text: string | null) => mockTab.set(key, text),
  },
}));

test('a reloaded tab finds its own choice, and a new one the last of all', async () => {
  await choiceStore.set('org', 'a');
  // Chosen in another tab.
  await keyValueStore.set('org', 'b');
  expect(await choiceStore.get('org')).toBe('a');
  mockTab.clear();
  expect(await choiceStore.get('org')).toBe('b');
});
