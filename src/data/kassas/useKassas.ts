import { useState } from 'react';
import { frontolKassas } from '@/api/data/frontolKassas';
import { kassas } from '@/api/data/kassas';
import { useLoad } from '@/lib/async/useLoad';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { apiEnabled } from '@/platform/network/service';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';

const KASSA_POLL_MS = 30_000;

export function useKassas(orgId: string, { poll = true } = {}) {
  return useKassaList(orgId, kassas.list, (reply) => poll && reply.agent_linked);
}

export function useFrontolKassas(orgId: string) {
  return useKassaList(
    orgId,
    frontolKassas.list,
    (reply) => reply.agent_linked && reply.kassas.length > 0,
  );
}

/** Failures are silent: the last reply stays, and a missing one is asked for again. */
function useKassaList<Reply>(
  orgId: string,
  list: (orgId: string) => Promise<Reply>,
  worthPolling: (reply: Reply) => boolean,
) {
  const { data, status, refresh } = useLoad(apiEnabled ? orgId : null, async () => ({
    reply: await list(orgId),
    // A dead desk keeps sending the same reply; only the clock shows that it went offline.
    receivedAt: serviceNow(),
  }));
  const [failedAt, setFailedAt] = useState(0);
  const reload = () => refresh().catch(() => setFailedAt(serviceNow()));

  useForegroundPoll(
    // Polling starts with a call at once, which the load that enabled it has just made.
    () => (data && serviceNow() - data.receivedAt < 1000 ? undefined : reload()),
    {
      enabled: data ? worthPolling(data.reply) : status === 'error',
      intervalMs: KASSA_POLL_MS,
      restartKey: orgId,
    },
  );
  return {
    data: data?.reply ?? null,
    now: Math.max(data?.receivedAt ?? 0, failedAt),
    refresh: reload,
  };
}
