import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useWebViewMountAllowed, useWidgetFeedReveal, WidgetFeedHandoff } from './feedHandoff';

let ready = false;
const Feed = ({ children }: { children: ReactNode }) => (
  <WidgetFeedHandoff ready={ready} skeleton={null}>
    {children}
  </WidgetFeedHandoff>
);

/** A card of the feed: whether it may create its web view, and the queue behind it. */
function useCard({ index }: { index: number }) {
  const queue = useWidgetFeedReveal()?.mountQueue;
  return { allowed: useWebViewMountAllowed(true, index), queue };
}

beforeEach(() => {
  ready = false;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('the fourth card comes once the feed has settled, and keeps its web view wherever it is moved to', async () => {
  const card = await renderHook(useCard, { wrapper: Feed, initialProps: { index: 3 } });
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(5_000);
  expect(card.result.current.allowed).toBe(false);

  ready = true;
  await card.rerender({ index: 3 });
  await wait(1_099);
  expect(card.result.current.allowed).toBe(false);
  await wait(1);
  expect(card.result.current.allowed).toBe(true);

  await card.rerender({ index: 12 });
  expect(card.result.current.allowed).toBe(true);
});

test('a card that loads late does not send the queue back', async () => {
  ready = true;
  const { result } = await renderHook(useCard, { wrapper: Feed, initialProps: { index: 6 } });
  await act(async () => result.current.queue?.advance(5));
  expect(result.current.allowed).toBe(true);
  await act(async () => result.current.queue?.advance(3));
  expect(result.current.queue?.limit).toBe(6);
});
