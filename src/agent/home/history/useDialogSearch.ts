import { useEffect, useState } from 'react';
import { agent } from '@/api/agent/agent';
import type { AgentDialog } from '@/api/agent/dialog';

const DEBOUNCE_MS = 250;

/**
 * The service's results; null until the first reply, and the old ones until the next. It asks again when `listed`
 * changes, so that a result which was renamed or deleted follows.
 */
export function useDialogSearch(orgId: string, needle: string, listed: readonly AgentDialog[]) {
  const [results, setResults] = useState<AgentDialog[] | null>(null);
  if (!needle && results) setResults(null);

  useEffect(() => {
    if (!needle) return undefined;
    let isCurrent = true;
    const timer = setTimeout(() => {
      void agent
        .dialogs(orgId, needle)
        .catch(() => [])
        .then((found) => isCurrent && setResults(found));
    }, DEBOUNCE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [orgId, needle, listed]);

  return results;
}
