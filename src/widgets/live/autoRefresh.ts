export const LIVE_WIDGET_REFRESH_MS = 60_000;

type FollowAppState = (listener: (state: string) => void) => { remove(): void };

/** Refreshes periodically and on returning to the foreground; returns the stop function. */
export function startLiveWidgetAutoRefresh(
  refresh: () => void,
  subscribeAppState: FollowAppState,
  intervalMs = LIVE_WIDGET_REFRESH_MS,
): () => void {
  const timer = setInterval(refresh, intervalMs);
  const subscription = subscribeAppState((state) => {
    if (state === 'active') refresh();
  });
  return () => {
    clearInterval(timer);
    subscription.remove();
  };
}
