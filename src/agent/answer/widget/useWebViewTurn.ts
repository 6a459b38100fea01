import { useEffect, useState } from 'react';
import { createIdleQueue } from '@/ui/timing/idleQueue';

const WEBVIEW_TURN_MS = 120;

// The newest request goes first: it comes from the end of the dialog, which is what the user sees.
const turns = createIdleQueue<() => void>({
  stepMs: WEBVIEW_TURN_MS,
  idleTimeoutMs: WEBVIEW_TURN_MS,
  take: (grants) => grants.pop(),
  run(grant) {
    grant();
    return true;
  },
});

/** Whether the caller may mount its web view yet. Several in one frame would stall it. */
export function useWebViewTurn(): boolean {
  const [granted, setGranted] = useState(false);
  useEffect(() => {
    const grant = () => setGranted(true);
    turns.items.push(grant);
    turns.schedule(WEBVIEW_TURN_MS);
    return () => {
      turns.remove(grant);
      if (turns.items.length === 0) turns.stop();
    };
  }, []);
  return granted;
}
