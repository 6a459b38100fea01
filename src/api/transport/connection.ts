const waiting = new Set<() => void>();
let isLost = false;

/** Notes that a request got no reply. */
export function connectionLost(): void {
  isLost = true;
}

/** Notes that a request got one, whatever it says. */
export function connectionWorks(): void {
  if (!isLost) return;
  isLost = false;
  for (const wake of waiting) wake();
}

/** Resolves after `pause`, or as soon as another request shows that a lost connection is back. */
export async function pauseUntilConnected(pause: Promise<void>): Promise<void> {
  let wake = () => {};
  const connected = new Promise<void>((resolve) => (wake = resolve));
  waiting.add(wake);
  await Promise.race([pause, connected]);
  waiting.delete(wake);
}
