/*
 * Follows a pass request from the tap to the navigator, which a mock replaces here.
 */
import { act, renderHook } from '@testing-library/react-native';
import { provideNavigator } from '../../lib/navigation';
import { requestOpenPass, usePassAutoOpen } from './passRequest';

test('a tapped notification waits until the pass is enabled, and opens it once', async () => {
  const navigate = jest.fn();
  provideNavigator(navigate);
  const { rerender } = await renderHook(
    ({ orgId, enabled }: { orgId: string; enabled: boolean }) => usePassAutoOpen(orgId, enabled),
    { initialProps: { orgId: 'a', enabled: false } },
  );
  await act(async () => requestOpenPass());
  expect(navigate).not.toHaveBeenCalled();
  await rerender({ orgId: 'a', enabled: true });
  // The change of organisation runs the hook's effect again. The request was cleared on opening,
  // so the only call remains the one for `a`.
  await rerender({ orgId: 'b', enabled: true });
  expect(navigate.mock.calls).toMatchObject([[{ name: 'pass', params: { orgId: 'a' } }]]);
});
