import { findSettledPropsCollector } from '@/platform/motion/settledProps';
import type { SettledPropsCollector } from '@/platform/motion/settledProps.types';

let state: 'untouched' | 'off' | 'failed' = 'untouched';

/** Whether the timer below was turned off; sent with every event. */
export function settledSyncState() {
  return state;
}

/** Turns off Reanimated's timer that re-renders views after their animations end. Call before the first render. */
export function disableAnimationSettledSync(): boolean {
  try {
    state = disableSettledPropsSync(findSettledPropsCollector()) ? 'off' : 'failed';
  } catch {
    state = 'failed';
  }
  return state === 'off';
}

export function disableSettledPropsSync(collector: unknown): boolean {
  if (!isCollector(collector)) return false;
  collector.registerInterval = () => {};
  if (collector.intervalId != null) collector.unregisterInterval();
  return true;
}

function isCollector(value: unknown): value is SettledPropsCollector {
  const { registerInterval, unregisterInterval } = (value ?? {}) as Partial<SettledPropsCollector>;
  return typeof registerInterval === 'function' && typeof unregisterInterval === 'function';
}
