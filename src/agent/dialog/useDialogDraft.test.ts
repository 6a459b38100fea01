/*
 * Checks that text and a late attachment written into the first draft end up in the dialog's own
 * draft once the dialog has an id.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { agentDraft } from '../stores/agentDrafts';
import { useDialogDraft } from './useDialogDraft';

const TENANT = { orgId: 'o', userId: 'u' };
const PHOTO: ComposerAttachment = { kind: 'image', uri: 'file:///a.jpg' };

test('what is written before the dialog exists stays in its composer, with a photo still on its way', async () => {
  const params = { orgId: 'o', assignmentId: 'a' };
  const { result, rerender } = await renderHook(
    ({ dialogId }: { dialogId?: string }) => useDialogDraft(TENANT, params, dialogId),
    { initialProps: {} },
  );
  const { draft } = result.current;
  let arrive: (photos: ComposerAttachment[]) => void = () => {};
  await act(() => {
    draft.setText('Only on weekdays');
    // The promise stays open until `arrive` is called, so the photo is still pending when the
    // dialog id appears.
    void draft.pick(() => new Promise((resolve) => (arrive = resolve)));
  });
  await rerender({ dialogId: 'd' });
  // The photo lands in the old draft after the switch, so it takes the hook's subscription, not
  // just its first move, to carry it over.
  await act(() => arrive([PHOTO]));
  expect(result.current.draft).toBe(agentDraft(TENANT, 'd'));
  expect(result.current.draft.get()).toMatchObject({
    text: 'Only on weekdays',
    attachments: [PHOTO],
  });
});
