import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { onUnclearOutcome } from '@/api/unclearOutcome';
import { useStableCallback } from '@/lib/async/stableCallback';

/** Whether the poll that made a call is still running; a later result is stale. */
export type IsAlive = () => boolean;

type PollOptions = {
  enabled: boolean;
  /** Counted from the end of the previous poll; a function is called each time. */
  intervalMs: number | (() => number);
  /** A change restarts the polling. */
  restartKey?: unknown;
};

/** Polls at once and then after each interval, while mounted and in the foreground. */
export function useForegroundPoll(
  poll: (isAlive: IsAlive) => unknown,
  { enabled, intervalMs, restartKey }: PollOptions,
) {
  const newestPoll = useStableCallback(poll);
  const nextDelay = useStableCallback(() =>
    typeof intervalMs === 'function' ? intervalMs() : intervalMs,
  );
  const polling = useRef<Polling | null>(null);

  useEffect(() => {
    if (!enabled) return undefined;
    const current = startPolling(newestPoll, nextDelay);
    polling.current = current;
    return () => {
      polling.current = null;
      current.stop();
    };
  }, [enabled, restartKey, newestPoll, nextDelay]);

  useEffect(() => polling.current?.reschedule(), [intervalMs]);
}

type Polling = ReturnType<typeof startPolling>;

function startPolling(poll: (isAlive: IsAlive) => unknown, nextDelay: () => number) {
  let alive = true;
  /** The poll under way; null between two polls. */
  let latest: object | null = null;
  let endedAt = performance.now();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function schedule() {
    clearTimeout(timer);
    timer = setTimeout(run, Math.max(0, endedAt + nextDelay() - performance.now()));
  }

  async function run() {
    if (!alive) return;
    clearTimeout(timer);
    const own = {};
    latest = own;
    try {
      if (AppState.currentState === 'active') await poll(() => alive && latest === own);
    } catch {
      // The next poll is the retry.
    }
    if (latest !== own) return;
    latest = null;
    endedAt = performance.now();
    if (alive) schedule();
  }

  const appState = AppState.addEventListener('change', (state) => {
    // Also while a poll is unanswered: its connection may have died in the background.
    if (state === 'active') void run();
  });
  const stopListening = onUnclearOutcome(() => void run());
  void run();

  return {
    reschedule() {
      if (!latest) schedule();
    },
    stop() {
      alive = false;
      clearTimeout(timer);
      appState.remove();
      stopListening();
    },
  };
}

/** An interval for `useForegroundPoll` that grows step by step, until the time for quick polls is over. */
export function backoffInterval(steps: readonly number[], limitMs: number, afterLimit: number) {
  let startedAt: number | null = null;
  let step = 0;
  return () => {
    startedAt ??= performance.now();
    if (performance.now() - startedAt >= limitMs) return afterLimit;
    const delay = steps[Math.min(step, steps.length - 1)] ?? afterLimit;
    step += 1;
    return delay;
  };
}
