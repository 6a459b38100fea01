/** From one touch-down to the next: a slow double tap, on a slow phone. */
const DOUBLE_TAP_MS = 750;
/** How far apart a finger lands that means the same place. */
const REACH = 30;
/** A touch that lasts longer is a hold, and one that moves further a drag. */
const TAP_MS = 480;
const TAP_SLOP = 10;

/** Where and when a finger went down, and on what. */
export type Press<Target> = { at: number; x: number; y: number; target: Target };

export type Reading<Target> = {
  /** Whether both read as the same control. */
  isSame: (now: Target, before: Target) => boolean;
  /** Whether the place of `last` still shows what was pressed there, now that `next` is on the screen. */
  isUnchanged: (last: Press<Target>, next: Press<Target>) => boolean;
};

/** Tells the second half of a double tap from a press that is meant. */
export function createTapHistory<Target>({ isSame, isUnchanged }: Reading<Target>) {
  let last: Press<Target> | null = null;
  let current: Press<Target> | null = null;

  function isStray(press: Press<Target>): boolean {
    if (!last || press.at - last.at > DOUBLE_TAP_MS || distance(press, last) > REACH) return false;
    return !isSame(press.target, last.target) && !isUnchanged(last, press);
  }

  return {
    /** Returns true when something else has come under a finger that only taps again. */
    begin(press: Press<Target>): boolean {
      const stray = isStray(press);
      current = stray ? null : press;
      // A stray press leaves the last one in place, so that an impatient finger gets through in the end.
      last = current ?? last;
      return stray;
    },
    /** Without `release` a scroll or a drag took the touch over. */
    end(release?: Omit<Press<Target>, 'target'>) {
      const tapped =
        current &&
        release &&
        release.at - current.at < TAP_MS &&
        distance(release, current) < TAP_SLOP;
      if (!tapped && last === current) last = null;
      current = null;
    },
    forget() {
      last = null;
    },
  };
}

function distance(one: { x: number; y: number }, other: { x: number; y: number }): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}
