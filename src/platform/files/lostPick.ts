let giveUp = () => {};

/**
 * The result of a photo picker, or null once `cancelLostPick` was called: Android may close the app's window behind an
 * open picker, and the library then never settles.
 */
export function untilLost<T>(picking: Promise<T>): Promise<T | null> {
  const lost = new Promise<null>((resolve) => {
    giveUp = () => resolve(null);
  });
  return Promise.race([picking, lost]);
}

/** Call when the app is rendered in a new window. */
export function cancelLostPick(): void {
  giveUp();
}
