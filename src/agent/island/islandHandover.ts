import { createIntent } from '@/lib/state/intent';

const MAX_AGE_MS = 4_000;

/** Carries the scene from the header's window to the full screen, so that agents go on where they were. */
const slot = createIntent<{ snap: unknown; at: number }>();

export function keepIslandSnapshot(snap: unknown, at = Date.now()): void {
  slot.post({ snap, at });
}

/** Empties the slot; null unless its snapshot is fresh. */
export function takeIslandSnapshot(now = Date.now()): unknown {
  const kept = slot.take();
  return kept && now >= kept.at && now - kept.at <= MAX_AGE_MS ? kept.snap : null;
}
