import { useEffect } from 'react';
import { createIntent } from '../../lib/state/intent';
import { openRoute } from '../../lib/navigation';
import { AGENT_ONLY_BUILD } from '../../ui/screen/homeTabs';

const request = createIntent<{ at: number }>();

export const requestOpenPass = () => request.post({ at: Date.now() });
export const usePendingPass = request.usePending;

export function passEnabled(
  isSupportTeam: boolean,
  agentEnabled: boolean,
  agentOnly = AGENT_ONLY_BUILD,
): boolean {
  return isSupportTeam && agentEnabled && agentOnly;
}

/**
 * Opens the pass screen for a tapped notification, once the pass is enabled. The service has no
 * operations for the pass, so the screen only says so, and nothing opens it unasked.
 */
export function usePassAutoOpen(orgId: string | undefined, enabled: boolean) {
  const pending = usePendingPass();
  useEffect(() => {
    if (!pending || !enabled || !orgId) return;
    request.clear();
    openRoute('pass', { orgId, mode: 'view' });
  }, [pending, enabled, orgId]);
}
