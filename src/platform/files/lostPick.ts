let giveUp = () => {};
let refusesNext = false;

/**
 * The result of a photo picker, or null once `cancelLostPick` was called: Android may close the app's window behind an
 * open picker, and the library then never settles.
 */
export async function untilLost<Result extends { canceled: boolean }>(
  pick: () => Promise<Result>,
): Promise<Result | null> {
  const lost = new Promise<null>((resolve) => {
    giveUp = () => resolve(null);
  });
  const result = await Promise.race([pick(), lost]);
  // The library takes a lost picker for still open, and cancels the next pick without showing anything.
  const refused = refusesNext && result?.canceled;
  refusesNext = result === null;
  return refused ? untilLost(pick) : result;
}

/** Call when the app is rendered in a new window. */
export function cancelLostPick(): void {
  giveUp();
}
