import { heavy, light, press as medium, tap as soft } from '@/ui/tokens/haptics';

/** The rumble of the launch: each haptic with its delays in ms. */
const LIFTOFF = [
  [soft, [0, 80, 1540, 1740, 1960]],
  [light, [160, 240, 1060, 1200, 1360]],
  [medium, [320, 400, 460, 730, 830, 940]],
  [heavy, [520, 620]],
] as const;

/** Survives logout: the forced update runs in place of the signed-in app. */
let timers: ReturnType<typeof setTimeout>[] = [];

export function playLiftoff() {
  stopLiftoff();
  timers = LIFTOFF.flatMap(([play, delays]) => delays.map((ms) => setTimeout(() => play(), ms)));
}

export function stopLiftoff() {
  for (const timer of timers.splice(0)) clearTimeout(timer);
}

export const playSpace = () => soft();
