import { useEffect, useState } from 'react';
import { agent } from '@/api/agent/agent';
import type { AgentDialog } from '@/api/agent/dialog';

const DEBOUNCE_MS = 250;

/** `dialogs` is null where the search failed. */
type Outcome = { needle: string; dialogs: AgentDialog[] | null };

/**
 * The service's results; null until the first reply, and the old ones until the next. It asks again when `listed`
 * changes, so that a result which was renamed or deleted follows.
 */
export function useDialogSearch(orgId: string, needle: string, listed: readonly AgentDialog[]) {
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const [attempt, setAttempt] = useState(0);
  if (!needle && outcome) setOutcome(null);

  useEffect(() => {
    if (!needle) return undefined;
    let isCurrent = true;
    const timer = setTimeout(() => {
      agent.dialogs(orgId, needle).then(
        (dialogs) => isCurrent && setOutcome({ needle, dialogs }),
        // Results that are on screen outlast a failed refresh.
        () =>
          isCurrent &&
          setOutcome((old) => (old?.needle === needle ? old : { needle, dialogs: null })),
      );
    }, DEBOUNCE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [orgId, needle, listed, attempt]);

  return {
    found: outcome?.dialogs ?? null,
    failed: outcome?.needle === needle && outcome.dialogs === null,
    retry() {
      setOutcome(null);
      setAttempt((count) => count + 1);
    },
  };
}
