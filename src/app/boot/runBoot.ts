import { hasSession } from '@/api/tokens';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { refreshMe } from '@/session/me';
import { getOrganizations, refreshOrgs } from '@/session/organisations';
import { describeBootFailure, isTransientBootFailure, BOOT_DEADLINE_FAILURE } from './bootFailure';
import { bootState, changeBoot } from './bootState';
import { retryWithBackoff } from './retryWithBackoff';

const BOOT_DEADLINE_MS = 15_000;

const runs = createLatestRequest();
// Survives logout: `stopBoot` clears it when the phase changes.
let deadline: ReturnType<typeof setTimeout> | undefined;

export type BootSteps = {
  onNoSession: () => void;
  /** Services that any signed-in user needs; run again on every try. */
  installServices: () => void;
  onNoOrganisation: () => void;
  onReady: () => void;
};

/** Loads what every screen needs, and retries for as long as the app phase lasts. */
export async function runBoot(steps: BootSteps, isRetry = false): Promise<void> {
  stopBoot();
  const isWanted = runs.begin();
  // Returning from another phase keeps the home screen visible while it reloads.
  changeBoot({ failure: null, ...(isRetry && { status: 'retrying' }) });
  deadline = setTimeout(missDeadline, BOOT_DEADLINE_MS);

  const signedIn = await hasSession().catch(() => false);
  if (!isWanted()) return;
  if (!signedIn) return steps.onNoSession();
  steps.installServices();

  const [organisations, user] = await Promise.allSettled([refreshOrgs(), refreshMe()]);
  if (!isWanted()) return;
  if (user.status === 'rejected' || organisations.status === 'rejected') {
    changeBoot({
      status: 'failed',
      failure: describeBootFailure(user, organisations),
      transient: isTransientBootFailure(user, organisations),
    });
  }
  if (user.status === 'rejected' && !(await retryWithBackoff(refreshMe, isWanted))) return;
  if (organisations.status === 'rejected' && !(await retryWithBackoff(refreshOrgs, isWanted))) {
    return;
  }
  if (!isWanted()) return;

  clearTimeout(deadline);
  changeBoot({ status: 'ok' });
  if (getOrganizations().length === 0) steps.onNoOrganisation();
  else steps.onReady();
}

export function stopBoot() {
  runs.drop();
  clearTimeout(deadline);
}

function missDeadline() {
  const { status, failure } = bootState.get();
  changeBoot({
    failure: failure ?? BOOT_DEADLINE_FAILURE,
    status: status === 'loading' || status === 'retrying' ? 'failed' : status,
  });
}
