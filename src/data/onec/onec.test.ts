/*
 * Checks the file rules and the progress throttle on their own, then drives the upload hook with a
 * mocked service and page guard. The hook tests decide themselves when a reply arrives, so they
 * can deliver replies out of order or close the screen in the middle of a sending. Both use the
 * same organisation and point, and so the same key in the hook's module-level stores.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { onecUploads, type OnecUpload, type OnecUploadsState } from '@/api/data/onecUploads';
import { guardUnload } from '@/platform/system/unloadGuard';
import { checkFile, throttleProgress } from './onecUpload';
import { useOnecUploads } from './useOnecUploads';

jest.mock('@/api/data/onecUploads', () => ({
  onecUploads: { state: jest.fn(), upload: jest.fn() },
}));
jest.mock('@/platform/system/unloadGuard', () => ({ guardUnload: jest.fn(() => () => {}) }));

// The limit is 100 bytes, so 100 passes and 101 doesn't. A missing size passes too, while a bare
// '.dt' fails because a name must stand before the extension.
test.each([
  ['BASE.DT', 100, null],
  ['base.dt', undefined, null],
  ['.dt', 1, 'notDt'],
  ['base.dt.zip', 1, 'notDt'],
  ['base.dt', 0, 'empty'],
  ['base.dt', 101, 'tooBig'],
])('%s of %s bytes: %s', (name, size, fault) => {
  expect(checkFile({ name, size }, 100)).toBe(fault);
});

test('progress is thinned out, but its end always shows', () => {
  const report = jest.fn();
  // The clock stands still at 1000. The first report passes, 2 and 50 come 0 ms after it and are
  // held back, and 100 passes only because it completes the total.
  const onProgress = throttleProgress(report, () => 1000);
  for (const sent of [1, 2, 50, 100]) onProgress(sent, 100);
  expect(report.mock.calls.map(([sent]) => sent)).toEqual([1, 100]);
});

test('a late reply does not revive an upload that has ended', async () => {
  AppState.currentState = 'active';
  const uploadIn = (status: string) => ({
    id: 'u',
    status,
    file_name: '',
    size_bytes: 1,
    created_at: '',
  });
  // Holds the resolver of each `state` call in the order of the calls, so that `answer` can pick
  // which request gets its reply.
  const replies: ((state: OnecUploadsState) => void)[] = [];
  const answer = (index: number, ...statuses: string[]) =>
    act(async () =>
      replies.at(index)?.({ enabled: true, max_bytes: 9, items: statuses.map(uploadIn) }),
    );
  jest
    .mocked(onecUploads.state)
    .mockImplementation(() => new Promise((resolve) => replies.push(resolve)));
  jest.mocked(onecUploads.upload).mockResolvedValue(uploadIn('queued'));
  const onSettled = jest.fn();
  const { result } = await renderHook(() =>
    useOnecUploads({ orgId: 'o', pointId: 'p', enabled: true, onSettled }),
  );
  await answer(0);

  await act(() => result.current.upload({ uri: '', name: 'base.dt' }));
  // The reload after the upload and the first poll are both on their way.
  expect(replies).toHaveLength(3);
  // The later request is answered first and ends the upload that was seen as 'queued'. The older
  // reply, 'importing', must then be ignored, or `processing` would turn true again.
  await answer(2, 'done');
  await answer(1, 'importing');
  expect(result.current.processing).toBe(false);
  expect(onSettled).toHaveBeenCalledTimes(1);
});

test('a file on its way is still known when its screen opens again, and holds back a reload', async () => {
  const release = jest.fn();
  jest.mocked(guardUnload).mockReturnValueOnce(release);
  const sent = Promise.withResolvers<OnecUpload>();
  const state = { enabled: true, max_bytes: null, items: [] };
  jest.mocked(onecUploads.state).mockReset().mockResolvedValue(state);
  jest.mocked(onecUploads.upload).mockReturnValue(sent.promise);
  const open = () =>
    renderHook(() =>
      useOnecUploads({ orgId: 'o', pointId: 'p', enabled: true, onSettled: () => {} }),
    );
  const left = await open();
  // The promise is not awaited, because it stays pending until `sent` is resolved below.
  await act(async () => void left.result.current.upload({ uri: '', name: 'base.dt' }));
  await left.unmount();

  const { result } = await open();
  expect(result.current).toMatchObject({ processing: true, sending: { name: 'base.dt' } });
  const created = { id: 'u', status: 'queued', file_name: '', size_bytes: 1, created_at: '' };
  // Every reload fails from here on, so `latest` can only come from the reply to the upload
  // itself.
  jest.mocked(onecUploads.state).mockRejectedValue(new Error());
  expect(release).not.toHaveBeenCalled();
  await act(async () => sent.resolve(created));
  expect(release).toHaveBeenCalled();
  expect(result.current).toMatchObject({ processing: true, sending: null, latest: created });
});
