import { hasSession } from '@/api/tokens';
import { onReply } from '@/api/transport/connection';
import { listenForSilence } from '@/api/transport/silence';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { refreshMe } from '@/session/me';
import { getOrganizations, refreshOrgs } from '@/session/organisations';
import { describeBootFailure, isTransientBootFailure, BOOT_DEADLINE_FAILURE } from './bootFailure';
import { bootState, changeBoot } from './bootState';
import { retryWithBackoff } from './retryWithBackoff';

/** Counted from the service's last reply: a slow start may need several, one after another. */
const BOOT_DEADLINE_MS = 15_000;

const runs = createLatestRequest();
const organisationLoad = createLoad(refreshOrgs);
const userLoad = createLoad(refreshMe);
// Survives logout: `stopBoot` clears it when the phase changes.
let stopDeadline = () => {};

/** With another HTTP client the boot starts over: requests of the last one don't get through. */
export type BootTry = 'start' | 'retry' | 'startOver';

export type BootSteps = {
  onNoSession: () => void;
  /** Services that any signed-in user needs; run again on every try. */
  installServices: () => void;
  onNoOrganisation: () => void;
  onReady: () => void;
};

/** Loads what every screen needs, and retries for as long as the app phase lasts. */
export async function runBoot(steps: BootSteps, kind: BootTry = 'start'): Promise<void> {
  stopBoot();
  const isWanted = runs.begin();
  // Returning from another phase keeps the home screen visible while it reloads.
  changeBoot({ failure: null, ...(kind !== 'start' && { status: 'retrying' }) });
  startDeadline();

  const signedIn = await hasSession().catch(() => false);
  if (!isWanted()) return;
  if (!signedIn) return steps.onNoSession();
  steps.installServices();

  const step = kind === 'retry' ? 'resume' : 'start';
  const [organisations, user] = await Promise.allSettled([
    organisationLoad[step](),
    userLoad[step](),
  ]);
  if (!isWanted()) return;
  if (user.status === 'rejected' || organisations.status === 'rejected') {
    changeBoot({
      status: 'failed',
      failure: describeBootFailure(user, organisations),
      transient: isTransientBootFailure(user, organisations),
    });
  }
  if (user.status === 'rejected' && !(await retryWithBackoff(userLoad.start, isWanted))) return;
  if (
    organisations.status === 'rejected' &&
    !(await retryWithBackoff(organisationLoad.start, isWanted))
  ) {
    return;
  }
  if (!isWanted()) return;

  stopDeadline();
  changeBoot({ status: 'ok' });
  if (getOrganizations().length === 0) steps.onNoOrganisation();
  else steps.onReady();
}

export function stopBoot() {
  runs.drop();
  stopDeadline();
}

function createLoad(load: () => Promise<void>) {
  // Survives logout: only a retry resumes it, which comes after a start of the same session.
  let last: Promise<void> | undefined;
  const start = () => (last = load());
  return {
    start,
    /** Starts anew only what has failed: on a slow line the request under way is nearer to its reply. */
    async resume() {
      const joined = last;
      if (!joined) return start();
      try {
        await joined;
      } catch {
        // Of several retries that have joined it, the first one starts it anew for all.
        await (last === joined ? start() : last);
      }
    },
  };
}

function startDeadline() {
  const silence = listenForSilence(BOOT_DEADLINE_MS, missDeadline);
  const stopListening = onReply(silence.heard);
  stopDeadline = () => {
    silence.stop();
    stopListening();
  };
}

function missDeadline() {
  const { status, failure } = bootState.get();
  changeBoot({
    failure: failure ?? BOOT_DEADLINE_FAILURE,
    status: status === 'loading' || status === 'retrying' ? 'failed' : status,
  });
}
