/*
 * Holds a corrected answer's marks at full strength, then lowers them to nothing in timed steps.
 * The strength lives in component state, while a module-level set of message ids outlives
 * unmounting, so an answer that has finished fading returns 0 when it is mounted again.
 */
import { useEffect, useState } from 'react';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { onSessionReset } from '@/lib/state/sessionReset';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';

const RECENT_MS = 30 * 60_000;
const HIGHLIGHT_HOLD_MS = 5000;
const STEP_MS = 300;
const STEPS = [0.75, 0.5, 0.25, 0];

const faded = new Set<string>();
onSessionReset(() => faded.clear());

/** The strength of a fresh correction's marks, from 1 down to 0. Each answer shows them once. */
export function useFadingHighlight(
  isCorrected: boolean,
  messageId: string,
  createdAt: string,
): number {
  const reducedMotion = useReducedMotionSetting();
  // Decided once at mount, so growing old does not cut a fade short. The negated comparison keeps
  // an unparsable date due, since NaN >= RECENT_MS is false.
  const [isDue] = useState(
    () => !faded.has(messageId) && !(serviceNow() - Date.parse(createdAt) >= RECENT_MS),
  );
  const [strength, setStrength] = useState(1);
  const active = isCorrected && isDue;

  useEffect(() => {
    if (!active || faded.has(messageId)) return undefined;
    function step(value: number) {
      setStrength(value);
      if (value === 0) faded.add(messageId);
    }
    // The steps land at 5300, 5600, 5900 and 6200 ms; reduced motion jumps to 0 at 5000.
    const timers = reducedMotion
      ? [setTimeout(step, HIGHLIGHT_HOLD_MS, 0)]
      : STEPS.map((value, index) =>
          setTimeout(step, HIGHLIGHT_HOLD_MS + (index + 1) * STEP_MS, value),
        );
    return () => timers.forEach(clearTimeout);
  }, [active, messageId, reducedMotion]);

  return active ? strength : 0;
}
