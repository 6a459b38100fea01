const waiting = new Set<() => void>();
const listeners = new Set<() => void>();
let isLost = false;

/** Notes that a request got no reply. */
export function connectionLost(): void {
  isLost = true;
}

/** Notes that a request got one, whatever it says. */
export function connectionWorks(): void {
  for (const listener of listeners) listener();
  if (!isLost) return;
  isLost = false;
  for (const wake of waiting) wake();
}

/** Calls `listener` at each reply of the service; returns how to stop that. */
export function onReply(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Resolves after `pause`, or as soon as another request shows that a lost connection is back. */
export async function pauseUntilConnected(pause: Promise<void>): Promise<void> {
  let wake = () => {};
  const connected = new Promise<void>((resolve) => (wake = resolve));
  waiting.add(wake);
  await Promise.race([pause, connected]);
  waiting.delete(wake);
}
