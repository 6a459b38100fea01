/*
 * Gives a component timeouts and intervals whose ids are collected, so that one call cancels them
 * all.
 */
import { useEffect, useState } from 'react';

/** Timeouts and intervals that are cleared on unmount. */
export function useTimers() {
  // The state initialiser runs once per mount, so later renders get the same object and the
  // cleanup clears the right lists.
  const [timers] = useState(createTimers);
  useEffect(() => timers.clearAll, [timers]);
  return timers;
}

function createTimers() {
  let timeouts: ReturnType<typeof setTimeout>[] = [];
  let intervals: ReturnType<typeof setInterval>[] = [];
  return {
    later(action: () => void, delayMs: number) {
      timeouts.push(setTimeout(action, delayMs));
    },
    every(action: () => void, periodMs: number) {
      intervals.push(setInterval(action, periodMs));
    },
    clearAll() {
      timeouts.forEach(clearTimeout);
      intervals.forEach(clearInterval);
      timeouts = [];
      intervals = [];
    },
  };
}
