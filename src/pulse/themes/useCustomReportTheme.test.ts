/*
 * Tests the custom theme hook against a mocked service and fake timers: the time limit of a build
 * must outlast a remount, and a failed read must be repeatable. The hook keeps the time of each
 * theme's first poll outside its state, so the tests use different theme ids.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { getReportTheme } from './reportThemes';
import { THEME_BUILD_CEILING_MS, useCustomReportTheme } from './useCustomReportTheme';

jest.mock('./reportThemes', () => ({ getReportTheme: jest.fn() }));
jest.useFakeTimers();
// The hook polls through a foreground poll, so the app has to count as active here.
AppState.currentState = 'active';

/**
 * The theme is both selected and shown at first, as when a sheet opens on a saved custom theme.
 */
const open = (id: string) =>
  renderHook(() =>
    useCustomReportTheme({ formName: '', visible: true, selectedId: id, initialId: id }),
  );
/**
 * The async variant also lets pending promises settle between timers, so pass(0) is enough for a
 * mocked read to reach the state.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a stuck build fails after its time, which reopening the sheet does not renew', async () => {
  jest.mocked(getReportTheme).mockResolvedValue({ id: 'a', status: 'pending', request: '' });
  const first = await open('a');
  await pass(0);
  await pass(THEME_BUILD_CEILING_MS - 5000);
  // Unmounting drops the hook's state, so only what is kept outside it can carry the elapsed time
  // over.
  await first.unmount();

  const { result } = await open('a');
  await pass(0);
  expect(result.current.phase).toBe('building');
  // 175 s passed before the remount, and these 8 s bring the total to 183 s, past the limit of 180
  // s. Counted from the remount it would be 8 s, and the phase would still be building.
  await pass(8000);
  expect(result.current.phase).toBe('failed');
});

test('a theme that could not be read is read again on a retry', async () => {
  // Only the first read fails; later reads find a ready theme.
  jest
    .mocked(getReportTheme)
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue({ id: 'b', status: 'ready', request: '' });
  const { result } = await open('b');
  await pass(0);
  expect(result.current.phase).toBe('failed');
  // The id is marked unreadable at this point, so retry() clears the mark and the read effect runs
  // again. It doesn't create a theme.
  await act(() => result.current.retry());
  await pass(0);
  expect(result.current.phase).toBe('ready');
});
