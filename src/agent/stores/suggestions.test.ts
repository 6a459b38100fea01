/*
 * Drives the suggestion hooks with fake time against a service that keeps reporting unfinished
 * lists.
 */
import { act, renderHook } from '@testing-library/react-native';
import { agent } from '@/api/agent/agent';
import { useAgentSuggestions, useAgentSuggestionsState } from './suggestions';

const tenant = { orgId: 'o', userId: 'u' };

test('waits for lists that are being built, also across a tab switch, and gives up after 90 s', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(agent, 'suggestions').mockResolvedValue({ generated_at: null });
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const { result, rerender } = await renderHook(
    (enabled: boolean) => {
      useAgentSuggestions(tenant, enabled);
      return useAgentSuggestionsState(tenant);
    },
    { initialProps: true },
  );
  await pass(1_000);
  // Disabling drops the only subscriber and its timer; enabling again one second after the reply
  // must restart the polling without waiting for a new load.
  await rerender(false);
  await rerender(true);
  // 81 seconds have passed here, still inside the window; the next 15 take it past 90.
  await pass(80_000);
  expect(result.current).toBe('loading');

  await pass(15_000);
  expect(result.current).toBe('none');
  ask.mockClear();
  await pass(60_000);
  expect(ask).not.toHaveBeenCalled();
});
