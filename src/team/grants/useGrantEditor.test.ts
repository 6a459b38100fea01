import { act, renderHook } from '@testing-library/react-native';
import { t } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import { resetSessionState } from '@/lib/state/sessionReset';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { useGrantEditor } from './useGrantEditor';

jest.mock('@/ui/feedback/saveFeedback');

/** An editor of "ann"'s list, whose saves stay in flight until the test ends them. */
async function openEditor() {
  const saves: { member: string; ids: string[]; accept(): void; refuse(): void }[] = [];
  const hook = await renderHook(
    ({ member }: { member: string }) =>
      useGrantEditor({
        resetKey: member,
        load: async () => (member === 'ann' ? ['a', 'b'] : ['z']),
        save: (ids) =>
          new Promise((resolve, reject) =>
            saves.push({
              member,
              ids,
              accept: () => resolve(ids),
              refuse: () => reject(new Error()),
            }),
          ),
      }),
    { initialProps: { member: 'ann' } },
  );
  return {
    ...hook,
    sent: () => saves.map(({ member, ids }) => `${member}: ${ids.join()}`),
    toggle: (id: string) => act(async () => hook.result.current.update((ids) => toggleId(ids, id))),
    end: (how: 'accept' | 'refuse') => act(async () => saves.at(-1)?.[how]()),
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
