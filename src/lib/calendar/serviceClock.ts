import { clamp } from '../clamp';

/** A reply's date is cut to whole seconds. */
const DATE_STEP_MS = 1000;

const MINUTE_MS = 60_000;
const HALF_DAY_MS = 43_200_000;

const listeners = new Set<() => void>();

/** How far the phone's clock is ahead of the service's; null until a reply has told. It outlives a session. */
let ahead: number | null = null;

/**
 * The service's present time, in epoch milliseconds. A phone's own clock may be hours or days off, so whatever is
 * compared with a time from the service, or sent to it, takes this one.
 */
export const serviceNow = () => Date.now() - (ahead ?? 0);

export const serviceDate = () => new Date(serviceNow());

/**
 * The present moment for whatever asks which day it is here. A clock that is some hours off was mostly set by hand,
 * because the phone has a wrong time zone: the day and hour that it shows are right, and the service's would not be.
 */
export const calendarDate = () => (Math.abs(ahead ?? 0) < HALF_DAY_MS ? new Date() : serviceDate());

/** False where a browser hides the date of another host's replies: `serviceNow` is then the phone's own time. */
export const isServiceTimeKnown = () => ahead !== null;

/** Calls `listener` when `serviceNow` has jumped: the phone's clock proved wrong, or somebody has set it. */
export const onServiceTimeCorrected = (listener: () => void) => void listeners.add(listener);

/** Learns from a reply's `Date` header and from when its request was sent, by the phone's clock. */
export function noteServiceTime(date: string | null, sentAt: number): void {
  const time = Date.parse(date ?? '');
  if (Number.isNaN(time)) return;
  // The reply was dated between the sending and now. What that doesn't disprove stays, or every slow reply would move
  // the time.
  const before = ahead ?? 0;
  ahead = clamp(before, sentAt - time - DATE_STEP_MS, Date.now() - time);
  if (Math.abs(ahead - before) > MINUTE_MS) for (const listener of listeners) listener();
}
