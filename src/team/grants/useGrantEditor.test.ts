import { act, renderHook } from '@testing-library/react-native';
import { t } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import { resetSessionState } from '@/lib/state/sessionReset';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { useGrantEditor } from './useGrantEditor';

jest.mock('@/ui/feedback/saveFeedback');

/** An editor of "ann"'s list, whose saves stay in flight until the test ends them. */
async function openEditor() {
  let stored = ['a', 'b'];
  const saves: { member: string; ids: string[]; accept(): void; refuse(): void }[] = [];
  const hook = await renderHook(
    ({ member }: { member: string }) =>
      useGrantEditor({
        resetKey: member,
        load: async () => (member === 'ann' ? stored : ['z']),
        save: (change) =>
          new Promise((resolve, reject) => {
            const ids = change(stored);
            saves.push({
              member,
              ids,
              accept: () => resolve((stored = ids)),
              refuse: () => reject(new Error()),
            });
          }),
      }),
    { initialProps: { member: 'ann' } },
  );
  return {
    ...hook,
    sent: () => saves.map(({ member, ids }) => `${member}: ${ids.join()}`),
    toggle: (id: string) => act(async () => hook.result.current.update((ids) => toggleId(ids, id))),
    end: (how: 'accept' | 'refuse') => act(async () => saves.at(-1)?.[how]()),
    /** What a colleague has saved. */
    colleague: (ids: string[]) => void (stored = ids),
  };
}

afterEach(() => {
  resetSessionState();
  jest.clearAllMocks();
});

test('changes made during a save go out together, and a refusal rolls back to the saved list', async () => {
  const { result, toggle, end, sent } = await openEditor();
  for (const id of ['c', 'd', 'a']) await toggle(id);
  expect(result.current.granted).toEqual(['b', 'c', 'd']);
  await end('accept');
  await end('refuse');
  expect(sent()).toEqual(['ann: a,b,c', 'ann: b,c,d']);
  expect(result.current.granted).toEqual(['a', 'b', 'c']);
  expect(notifySaveFailed).toHaveBeenCalledTimes(1);
});

test("a colleague's change stays, and shows once the own one is saved", async () => {
  const { result, toggle, end, sent, colleague } = await openEditor();
  colleague(['a', 'x']);
  await toggle('c');
  expect(result.current.granted).toEqual(['a', 'b', 'c']);
  await toggle('d');
  await end('accept');
  expect(result.current.granted).toEqual(['a', 'x', 'c', 'd']);
  await end('refuse');
  expect(sent()).toEqual(['ann: a,x,c', 'ann: a,x,c,d']);
  expect(result.current.granted).toEqual(['a', 'x', 'c']);
});

test('a queued change still reaches its own list after the editor has moved on, and its refusal is told', async () => {
  const { result, rerender, toggle, end, sent } = await openEditor();
  await toggle('a');
  await toggle('b');
  await rerender({ member: 'bob' });
  await end('accept');
  await end('refuse');
  expect(sent()).toEqual(['ann: b', 'ann: ']);
  expect(result.current.granted).toEqual(['z']);
  expect(notifyFailed).toHaveBeenCalledWith(t('dm.accessNotChanged'));
});

test('a queued change is not sent in the name of the next user', async () => {
  const { toggle, end, sent } = await openEditor();
  await toggle('a');
  await toggle('b');
  resetSessionState();
  await end('accept');
  expect(sent()).toEqual(['ann: b']);
});
