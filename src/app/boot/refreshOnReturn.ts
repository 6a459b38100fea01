import { refreshDashboards } from '@/dashboards/dashboards';
import { sessionGuard } from '@/lib/state/sessionReset';
import { requestOrglessOnboarding } from '@/session/intents/onboardingIntents';
import { refreshMe } from '@/session/me';
import { getOrganizations, refreshOrgs } from '@/session/organisations';
import { onReloadDue } from '@/ui/timing/appActive';
import { bootState } from './bootState';

/**
 * People keep the client open for days, while colleagues give them another role or remove them. Whoever comes back finds
 * what they may do by now. Returns the stop function.
 */
export function refreshOnReturn(): () => void {
  return onReloadDue(() => {
    // The boot loads all of it itself.
    if (bootState.get().status === 'ok') void refreshAccess();
  });
}

async function refreshAccess() {
  const isSameSession = sessionGuard();
  await Promise.allSettled([refreshOrgs(), refreshMe(), refreshDashboards()]);
  if (isSameSession() && getOrganizations().length === 0) requestOrglessOnboarding();
}
