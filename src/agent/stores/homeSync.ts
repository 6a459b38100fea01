/*
 * Polls the dialogs and the assignments of one organisation together while the home is active, and
 * turns the outcome of each round into two flags for the screen. The returned refresh runs the
 * same round on demand.
 */
import { useState } from 'react';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { refreshAssignments } from './assignments';
import { refreshDialogs } from './dialogList';
import { createOutageGauge, noteCycle } from './outageGauge';

const SYNC_MS = 5_000;

/** Keeps dialogs, their jobs and assignments fresh while the agent home is on screen. */
export function useAgentHomeSync(orgId: string | null, active: boolean) {
  const [gauge] = useState(createOutageGauge);
  const [assignmentsFailed, setAssignmentsFailed] = useState(false);
  const [offline, setOffline] = useState(false);

  async function refresh() {
    if (!orgId) return;
    const errors = await Promise.all([
      refreshDialogs(orgId),
      refreshAssignments(orgId).then(
        () => null,
        (error: unknown) => error,
      ),
    ]);
    // refreshDialogs resolves with its error while refreshAssignments rejects; both arrive here as
    // values, with null for success.
    setAssignmentsFailed(errors[1] !== null);
    setOffline(noteCycle(gauge, errors));
  }

  useForegroundPoll(refresh, {
    enabled: active && orgId !== null,
    intervalMs: SYNC_MS,
    restartKey: orgId,
  });

  return { refresh, assignmentsFailed, offline };
}
