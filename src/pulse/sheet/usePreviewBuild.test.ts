/*
 * Checks when a preview that fails to start is reported by a toast: only if the sheet was closed
 * or unmounted, and not after the session has ended.
 */
import { act, renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import type { AutomationDraft } from '../schedules/automation';
import { usePreviewBuild } from './usePreviewBuild';

jest.mock('@/ui/feedback/saveFeedback');

type Step = 'close' | 'unmount' | 'sign out';

test.each<[Step[], number]>([
  [[], 0],
  [['close'], 1],
  [['unmount'], 1],
  [['close', 'sign out', 'unmount'], 0],
])('a start that fails after %j raises %i toasts', async (steps, toasts) => {
  jest.mocked(notifyFailed).mockClear();
  // Left pending, so that the steps take place between the start and its failure.
  const reply = Promise.withResolvers<never>();
  const { result, rerender, unmount } = await renderHook(
    (visible: boolean) => usePreviewBuild({ visible, onPreview: () => reply.promise }, 1000),
    { initialProps: true },
  );
  // The void keeps act from waiting for a start that can't settle yet.
  await act(() => void result.current.start({} as AutomationDraft));
  const take = { close: () => rerender(false), unmount, 'sign out': resetSessionState };
  for (const step of steps) await take[step]();
  await act(async () => reply.reject(new Error('offline')));
  expect(notifyFailed).toHaveBeenCalledTimes(toasts);
});
