/*
 * Checks that text typed while the dialog has no id is still there once the id arrives, by
 * rendering the draft hook without one and then again with it.
 */
import '../../ui/sheet/sheet.testing';
import { act, renderHook } from '@testing-library/react-native';
import { agentDraft } from '../stores/agentDrafts';
import { useDialogDraft } from './DialogComposer';

test('what is written before a retry creates the dialog stays in its composer', async () => {
  const tenant = { orgId: 'o', userId: 'u' };
  const { result, rerender } = await renderHook(
    ({ dialogId }: { dialogId?: string }) => useDialogDraft(tenant, { orgId: 'o' }, dialogId),
    { initialProps: {} },
  );
  await act(async () => result.current.draft.setText('And costs?'));
  await rerender({ dialogId: 'd' });
  // Compares identity: the hook must hand out the very draft stored for the dialog.
  expect(result.current.draft).toBe(agentDraft(tenant, 'd'));
  expect(result.current.draft.get().text).toBe('And costs?');
});
