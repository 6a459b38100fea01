import type { IslandHaptic } from '@/lib/pages/islandProtocol';
import { light, press, selection, success, tap } from '@/ui/tokens/haptics';

const THROTTLE_MS = 110;

const HAPTICS: Record<IslandHaptic, () => void> = {
  select: tap,
  edge: light,
  start: press,
  tick: selection,
  stamp: press,
  send: success,
};

// Survives logout: only a time stamp.
let playedAt = -Infinity;

/** False for an unknown kind, and too soon after the last one. */
export function playIslandHaptic(kind: IslandHaptic, now = Date.now()): boolean {
  if (!Object.hasOwn(HAPTICS, kind) || now - playedAt < THROTTLE_MS) return false;
  playedAt = now;
  HAPTICS[kind]();
  return true;
}
