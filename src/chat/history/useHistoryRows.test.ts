/*
 * Checks which replies the hook accepts, with the API client replaced by a service whose requests
 * the test answers itself.
 */
import { act, renderHook } from '@testing-library/react-native';
import { answer } from '@/session/testing/heldService';
import { useHistoryRows } from './useHistoryRows';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));

test('a late reply to an older search is dropped, but a slow reload of this one is not', async () => {
  jest.useFakeTimers();
  const inputs = { orgId: 'o', open: true, query: 'a', revision: 0 };
  const { result, rerender } = await renderHook(useHistoryRows, { initialProps: inputs });
  // Each step waits out the 250 ms debounce, so requests go out for 'a', for 'ab', and for 'ab'
  // again at revision 1.
  for (const next of [{}, { query: 'ab' }, { query: 'ab', revision: 1 }]) {
    await rerender({ ...inputs, ...next });
    await act(() => jest.advanceTimersByTime(250));
  }
  // The query has moved on to 'ab', so this reply must not end the loading.
  await act(() => answer('GET /orgs/o/chat/conversations?q=a', [{ id: 'old' }]));
  expect(result.current.loading).toBe(true);
  await act(() => answer('GET /orgs/o/chat/conversations?q=ab', [{ id: 'new' }]));
  expect(result.current).toMatchObject({ loading: false, rows: [{ id: 'new' }] });
});
