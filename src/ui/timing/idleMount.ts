import { useCallback, useEffect, useState } from 'react';
import { createIdleQueue } from './idleQueue';

export const IDLE_MOUNT_DELAY_MS = 700;
export const IDLE_MOUNT_STEP_MS = 160;
/** Mounts allowed per burst; the rest wait until the user asks for them. */
export const IDLE_MOUNT_LIMIT = 3;
export const IDLE_MOUNT_HOLD_MS = 400;
const BURST_GAP_MS = 300;

type Grant = () => void;

let granted = 0;
let requestedAt = -Infinity;
let heldUntil = 0;

const queue = createIdleQueue<Grant>({
  stepMs: IDLE_MOUNT_STEP_MS,
  idleTimeoutMs: 1000,
  take: (grants) => (Date.now() < heldUntil ? undefined : grants.pop()),
  run(grant) {
    granted += 1;
    grant();
    return true;
  },
  canStep: () => granted < IDLE_MOUNT_LIMIT,
});

/** Keeps heavy content from mounting during a scroll: call it with each scroll event. */
export function holdIdleMounts() {
  heldUntil = Date.now() + IDLE_MOUNT_HOLD_MS;
}

function request(grant: Grant) {
  const now = Date.now();
  if (now - requestedAt > BURST_GAP_MS) {
    granted = 0;
    queue.items.length = 0;
    queue.stop();
  }
  requestedAt = now;
  queue.items.push(grant);
  queue.schedule(IDLE_MOUNT_DELAY_MS);
}

/** Whether hidden heavy content may be mounted yet, and a function to mount it at once. */
export function useIdleMount(enabled = true): [ready: boolean, grantNow: () => void] {
  const [ready, setReady] = useState(false);
  const grantNow = useCallback(() => setReady(true), []);
  const waits = enabled && !ready;

  useEffect(() => {
    if (!waits) return undefined;
    request(grantNow);
    return () => queue.remove(grantNow);
  }, [waits, grantNow]);

  return [ready, grantNow];
}
