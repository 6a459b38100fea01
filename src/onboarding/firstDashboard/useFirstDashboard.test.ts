/*
 * Holds the service's replies back and gives them one by one, in the order in which the hook asks
 * for them: the latest plan first, then the poll, then the fallback.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { answer, refuse } from '@/session/testing/heldService';
import { useFirstDashboard } from './useFirstDashboard';

jest.mock('@/api/client', () => ({
  ...jest.requireActual<object>('@/api/client'),
  ...jest.requireActual<object>('@/session/testing/heldService'),
}));

const PLANS = 'GET /orgs/org/first-dashboard/plans';

test('a finished plan stays when the service forgets the change to it', async () => {
  AppState.currentState = 'active';
  const { result } = await renderHook(() => useFirstDashboard('org'));
  const planned = { prompt: 'Sales', messages: [], items: [] };
  const change = { ...planned, id: 'b', prompt: 'Add the weather', previous_plan_id: 'a' };
  await act(() => answer(`${PLANS}/latest`, { ...change, status: 'planning' }));
  // Plan b is still planning, so the poll asks for it. NOT_FOUND turns it into a failed plan,
  // which makes the hook fetch a through `previous_plan_id`.
  await act(() => refuse(`${PLANS}/b`, 'NOT_FOUND'));
  await act(() => answer(`${PLANS}/a`, { ...planned, id: 'a', status: 'ready' }));
  expect(result.current).toMatchObject({ stage: 'ready', failedChange: 'Add the weather' });
});
