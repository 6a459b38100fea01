import { startStopwatch } from '@/lib/async/stopwatch';
import { onSessionReset, sessionGuard } from '@/lib/state/sessionReset';
import { getCurrentOrgId, setCurrentOrg } from '@/session/currentOrg';
import { getMe } from '@/session/me';
import { getOrganizations, refreshOrgs } from '@/session/organisations';
import { invitation } from '../invitation/openInvitation';
import { launchPhase } from '../launch/launchPhase';
import { unfollowedLink } from '../links/unfollowedLink';
import { returnHome, uncoverScreens } from '../navigation/returnHome';
import type { Destination } from './destination';
import { findTarget } from './findTarget';
import { openings } from './openings';
import { otherOrgWithDashboard } from './otherOrgWithDashboard';
import { showTarget } from './showTarget';

/** How long somebody who tapped still expects to get there, whatever comes between. */
const WANTED_MS = 60_000;

// These survive a lost session: who signs in again is taken to what they tapped.
let held: (() => Promise<void>) | null = null;
let newest: { reopen: () => Promise<void>; ageMs: () => number } | null = null;
let booted = false;

onSessionReset(() => {
  booted = false;
  // One that still waits stays as it is: its `onReady` has yet to be called.
  if (newest && openedJustNow()) held ??= newest.reopen;
});

/**
 * The one way in for links and notifications. It waits until the client has booted, moves to the destination's
 * organisation, and asks before it closes anything that would be lost. The newest wins. `onReady` is called once the
 * wait for the boot is over.
 */
export async function openDestination(destination: Destination, onReady = () => {}): Promise<void> {
  const isSameSession = sessionGuard();
  const isNewest = openings.begin();
  const isLatest = () => isNewest() && isSameSession();
  const { userId } = getMe();
  newest = {
    async reopen() {
      if (getMe().userId === userId) await openDestination(destination);
    },
    ageMs: startStopwatch(),
  };
  held = null;
  if (!booted || !['app', 'onb'].includes(launchPhase.get())) {
    held = () => openDestination(destination, onReady);
    return;
  }
  onReady();

  const orgId = destination.orgId ?? getCurrentOrgId();
  if (orgId === null) return;
  if (!isMember(orgId)) await refreshOrgs().catch(() => {});
  if (!isLatest() || !isMember(orgId)) return;
  if (orgId === getCurrentOrgId()) {
    await show(destination, orgId, isLatest);
    if (destination.opens !== 'dashboard' || destination.orgId) return;
    // Its link names no organisation.
    const owner = await otherOrgWithDashboard(destination.id);
    const isWanted = isLatest() && getCurrentOrgId() === orgId;
    if (owner && isWanted) await openDestination({ ...destination, orgId: owner });
    return;
  }
  returnHome(() => {
    if (!isLatest()) return;
    setCurrentOrg(orgId);
    void show(destination, orgId, isLatest);
  });
}

async function show(destination: Destination, orgId: string, isLatest: () => boolean) {
  // The user may have chosen another organisation while this one's reply was awaited.
  const isWanted = () => isLatest() && getCurrentOrgId() === orgId;
  const target = await findTarget(destination);
  const showWanted = () => isWanted() && showTarget(target, orgId);
  if (!isWanted()) return;
  if (target.opens !== 'agentThread') return returnHome(showWanted);
  // Its screen opens over the pushed ones, which stay as they are.
  uncoverScreens();
  showWanted();
}

/** Call when the client has booted: opens what was tapped before. */
export function openHeldDestination() {
  booted = true;
  void held?.();
}

/** Call when the user signs out: what they tapped is nothing to the next one. */
export function forgetDestinations() {
  held = null;
  newest = null;
  if (!invitation.get()) unfollowedLink.set(null);
}

/** Whether the user has come for something, and not to go on with what they left. */
export function openedJustNow(): boolean {
  return newest !== null && newest.ageMs() < WANTED_MS;
}

function isMember(orgId: string): boolean {
  return getOrganizations().some(({ id }) => id === orgId);
}
