import { range, smoothRange } from '../../../../lib/easing';

export type Stage = 'pad' | 'launch' | 'space';

/** Timed to the host's haptics: the rumble builds until the rocket leaves the pad, and has died away in space. */
const LIFTOFF_AT = 0.5;
const SPACE_AT = 2.6;

/** The rocket's state at `seconds` after ignition; negative while it waits on the pad. */
export function flightAt(seconds: number) {
  const climb = range(seconds, LIFTOFF_AT, SPACE_AT);
  const stage: Stage = seconds < 0 ? 'pad' : seconds < SPACE_AT ? 'launch' : 'space';
  return {
    stage,
    thrust: smoothRange(seconds, 0, LIFTOFF_AT),
    shake: smoothRange(seconds, 0, LIFTOFF_AT) * (1 - smoothRange(seconds, 0.7, 2)),
    /** How far the ground has fallen away. */
    altitude: 20 * climb ** 2.6,
    /** From 0 on the ground to 1 in calm flight. */
    cruise: smoothRange(seconds, 1.2, SPACE_AT + 1),
  };
}

export type Flight = ReturnType<typeof flightAt>;
