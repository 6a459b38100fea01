/*
 * Sends a card's action to the server and reports the record that comes back. useSingleFlight
 * supplies the busy flag that the pills show.
 */
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { success } from '@/ui/tokens/haptics';
import { runAssignmentAction } from '../../actions/runAssignmentAction';

type Action = 'activate' | 'applyChange' | 'discardChange';

/** Runs one of a card's actions at a time. */
export function useCardAction(orgId: string, id: string) {
  const [busy, runAlone] = useSingleFlight();
  const isMounted = useMountGuard();

  function act(action: Action, onDone?: (assignment: Assignment) => void) {
    void runAlone(async () => {
      // isDone reads an action's effect from a record: a launch is done once the status has left
      // draft, the two change actions once no change is pending.
      const stored = await runAssignmentAction(
        orgId,
        id,
        () => agent.assignments[action](orgId, id),
        { isDone: (now) => (action === 'activate' ? now.status !== 'draft' : !now.pending_change) },
      );
      // Without a stored record there is no haptic and no callback, as when the session was reset
      // during the request.
      if (!stored) return;
      success();
      // The record is stored by now even if the card has gone; the guard just keeps onDone from
      // acting for a closed screen.
      if (isMounted()) onDone?.(stored);
    });
  }

  return { busy, act };
}
