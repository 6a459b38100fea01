import { useSyncExternalStore } from 'react';
import { useSceneActive } from '../motion/sceneActivity';

/** "0:07" or "12:30"; empty when the start is missing or not a date. */
export function elapsedLabel(startedAt: string | null | undefined, now: number): string {
  const seconds = Math.max(0, Math.floor((now - Date.parse(startedAt ?? '')) / 1000));
  if (Number.isNaN(seconds)) return '';
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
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

/** The time since `startedAt`. One interval drives all labels, and only those on an active screen. */
export function useElapsedLabel(startedAt?: string | null): string {
  const ticking = useSceneActive() && Boolean(startedAt);
  return useSyncExternalStore(ticking ? subscribe : neverTicks, () =>
    elapsedLabel(startedAt, Date.now()),
  );
}
