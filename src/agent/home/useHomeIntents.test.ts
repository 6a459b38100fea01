/*
 * Checks that a stored question which was not confirmed leads to one opening of its thread, and
 * not before the home is active. The thread opener is mocked, and its call count is read after
 * each change of the active flag.
 */
import { act, renderHook } from '@testing-library/react-native';
import { openAgentThread } from '../openAgentThread';
import { savePendingAgentJob } from '../stores/pendingAgentJob';
import { useHomeIntents } from './useHomeIntents';

jest.mock('../openAgentThread');

test('an unconfirmed question opens its dialog once, when the home comes to the front', async () => {
  const tenant = { orgId: 'o', userId: 'u' };
  await savePendingAgentJob({ ...tenant, id: 'j', dialogId: 'd', question: 'Q', attachments: [] });
  const { rerender } = await renderHook(
    ({ active }: { active: boolean }) => useHomeIntents(tenant, active),
    { initialProps: { active: false } },
  );
  const opened: number[] = [];
  for (const active of [false, true, false, true]) {
    await rerender({ active });
    // Lets the pending load of the stored job finish before the calls are counted.
    await act(async () => {});
    opened.push(jest.mocked(openAgentThread).mock.calls.length);
  }
  expect(opened).toEqual([0, 1, 1, 1]);
});
