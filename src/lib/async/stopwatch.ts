/**
 * Starts to measure; the returned function tells the milliseconds since. Either clock alone would be wrong at times:
 * `Date.now()` goes back when the phone's clock is set, `performance.now()` stands still while an Android phone sleeps.
 */
export function startStopwatch(): () => number {
  const [setAt, steadyAt] = [Date.now(), performance.now()];
  return () => Math.max(Date.now() - setAt, performance.now() - steadyAt);
}
