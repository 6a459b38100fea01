import { useSyncExternalStore } from 'react';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { twoDigits } from '@/lib/calendar/twoDigits';
import { useSceneActive } from '../motion/sceneActivity';

/** "0:07" or "12:30". */
export function formatElapsed(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  return `${Math.floor(whole / 60)}:${twoDigits(whole % 60)}`;
}

function elapsedSeconds(startedAt: string | null | undefined, now: number): number | null {
  const seconds = Math.max(0, Math.floor((now - Date.parse(startedAt ?? '')) / 1000));
  return Number.isNaN(seconds) ? null : seconds;
}

/** Empty when the start is missing or not a date. */
export function elapsedLabel(startedAt: string | null | undefined, now: number): string {
  const seconds = elapsedSeconds(startedAt, now);
  return seconds === null ? '' : formatElapsed(seconds);
}

// Survives logout: it holds only mounted labels.
const labels = new Set<() => void>();
// Survives logout: it stops with the last label.
let ticker: ReturnType<typeof setInterval> | undefined;

function subscribe(onTick: () => void) {
  if (labels.size === 0) ticker = setInterval(() => labels.forEach((tick) => tick()), 1000);
  labels.add(onTick);
  return () => {
    labels.delete(onTick);
    if (labels.size === 0) clearInterval(ticker);
  };
}

const neverTicks = () => () => {};

/** One interval drives all clocks, and only those on an active screen. */
function useTicking<T>(
  startedAt: string | null | undefined,
  read: (startedAt: string | null | undefined, now: number) => T,
): T {
  const ticking = useSceneActive() && Boolean(startedAt);
  return useSyncExternalStore(ticking ? subscribe : neverTicks, () =>
    read(startedAt, serviceNow()),
  );
}

/** The time since `startedAt`. */
export function useElapsedLabel(startedAt?: string | null): string {
  return useTicking(startedAt, elapsedLabel);
}

/** Whole seconds since `startedAt`; null when it is missing or not a date. */
export function useElapsedSeconds(startedAt?: string | null): number | null {
  return useTicking(startedAt, elapsedSeconds);
}
