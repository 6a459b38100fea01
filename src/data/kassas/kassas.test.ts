/*
 * Checks the row states at their limits against a fixed noon, then runs the real polling hook over
 * a mocked `kassas.list`. The second test shows that an unchanged reply still turns a desk silent,
 * because the hook's `now` moves on with each load.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { kassas, type Kassa } from '@/api/data/kassas';
import { kassaRowState, kassasStatus } from './kassa';
import { useKassas } from './useKassas';

jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/api/data/kassas', () => ({ kassas: { list: jest.fn() } }));

const now = Date.parse('2026-03-05T12:00Z');
const desk = (binding_id: string | null, last_seen_at: string | null) =>
  ({ id: 'a1b2c3d4e5', binding_id, last_seen_at }) as Kassa;

test.each([
  [null, null, 'free'],
  ['other', null, 'elsewhere'],
  ['here', null, 'never'],
  ['here', '2026-03-05T11:51Z', 'live'],
  ['here', '2026-03-05T11:50Z', 'silent'],
  ['here', 'never', 'silent'],
])('a desk of %s last seen %s is %s', (bindingId, seen, state) => {
  expect(kassaRowState(desk(bindingId, seen), 'here', now)).toBe(state);
});

test('a desk whose report stops changing goes offline', async () => {
  jest.useFakeTimers({ now });
  AppState.currentState = 'active';
  // At noon the report is 9 min 40 s old, under the limit of 600 s. One poll of 30 s later it is
  // 610 s old.
  const desks = [desk('here', '2026-03-05T11:50:20Z')];
  jest
    .mocked(kassas.list)
    .mockResolvedValue({ agent_client_id: 'c', agent_linked: true, kassas: desks, points: [] });
  const { result } = await renderHook(() => useKassas('org'));
  expect(kassasStatus(desks, 'here', result.current.now).tone).toBe('ok');
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(kassasStatus(desks, 'here', result.current.now)).toMatchObject({
    tone: 'warn',
    name: 'a1b2c3d4',
  });
  // One call is the load on mount, the other the poll at 30 s. The poll's immediate first call is
  // skipped because the data is fresh.
  expect(kassas.list).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
