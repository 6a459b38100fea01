/** From one touch-down to the next: a slow double tap, on a slow phone. */
export const DOUBLE_TAP_MS = 750;
/** The same where a mistaken press does no harm. */
export const HARMLESS_MS = 400;
/** How far apart a finger lands that means the same place. */
const REACH = 30;
/** A touch that lasts longer is a hold, and one that moves further a drag. */
const TAP_MS = 480;
const TAP_SLOP = 10;

/** What a finger touches: a control, or the plain element where there is none. */
export type Target<Element> = {
  element: Element | null;
  /** Null for anything but a control. */
  name: string | null;
};

/** Where and when a finger went down, and on what. */
export type Press<T> = { at: number; x: number; y: number; target: T };

/** A stray touch only repeats the last tap, but something else has come under the finger. */
export type Touch = 'first' | 'repeated' | 'stray';

/**
 * Tells an impatient finger from presses that are meant. Taps in one place that follow each other quickly are for
 * what the first of them hit, however many they are.
 *
 * @param isUnchanged whether `last` is still in its place, so that `next` was aimed at a neighbour
 */
export function createTapHistory<T extends Target<unknown>>(
  isUnchanged: (last: Press<T>, next: Press<T>) => boolean,
) {
  let last: Press<T> | null = null;
  let current: Press<T> | null = null;
  /** How long taps in the place of the last one belong to it. */
  let pause = DOUBLE_TAP_MS;
  let getRepeatable: () => readonly string[] = () => [];

  function judge(press: Press<T>): Touch {
    if (!last || press.at - last.at > pause || distance(press, last) > REACH) return 'first';
    return isSame(press.target, last.target) || isUnchanged(last, press) ? 'repeated' : 'stray';
  }

  /** A successor that reads the same is another control, unless it may be pressed at once. */
  function isSame(now: T, before: T): boolean {
    if (now.element === before.element) return true;
    return now.name !== null && now.name === before.name && getRepeatable().includes(now.name);
  }

  function accept(press: Press<T>) {
    // A touch on no control, such as a loading row, has brought nothing about that a second one could hit.
    last = press.target.name === null ? null : press;
    pause = DOUBLE_TAP_MS;
  }

  return {
    judge,
    isSame,
    begin(press: Press<T>): Touch {
      const touch = judge(press);
      current = press;
      if (touch === 'stray') last = last && { ...last, at: press.at };
      else accept(press);
      return touch;
    },
    /** For a stray touch that counts after all: those that follow belong to what it hit. */
    accept,
    /** Without `release` a scroll or a drag took the touch over. */
    end(release?: Omit<Press<T>, 'target'>) {
      const tapped =
        current &&
        release &&
        release.at - current.at < TAP_MS &&
        distance(release, current) < TAP_SLOP;
      // Who scrolls or holds has seen what is there now.
      if (current && !tapped) last = null;
      current = null;
    },
    expectNext() {
      pause = HARMLESS_MS;
    },
    allowRepeats(getLabels: () => readonly string[]) {
      getRepeatable = getLabels;
    },
  };
}

function distance(one: { x: number; y: number }, other: { x: number; y: number }): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}
