import { track } from '@/analytics/analytics';
import { isTransientError } from '@/api/errors';
import { team } from '@/api/organisation/team';
import { hasSession, hasTokens } from '@/api/tokens';
import { refreshDashboards } from '@/dashboards/dashboards';
import { errorCodeOf, isApiError } from '@/lib/errorCode';
import { createStore } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import { setCurrentOrg } from '@/session/currentOrg';
import { refreshMe } from '@/session/me';
import { refreshOrgs } from '@/session/organisations';
import { showToast } from '@/ui/feedback/toast';
import { closeSheets } from '@/ui/sheet/openSheets';
import { openings } from '../destinations/openings';
import { showHomeTab } from '../home/homeTab';
import { launchPhase } from '../launch/launchPhase';
import { unfollowedLink } from '../links/unfollowedLink';
import { closeScreens } from '../navigation/returnHome';
import { inviteAcceptedToast } from './inviteAcceptedToast';
import { invitation } from './openInvitation';

// Survives logout: an invitation waits for its guest to sign in.
export const accepting = createStore(false);

/** Shows the invitation behind a token. Resolves to why there is none, in words for whoever opened it to show. */
export async function resolveInvite(token: string): Promise<string | null> {
  if (!apiEnabled) return null;
  const isLatest = openings.begin();
  unfollowedLink.set(token);
  try {
    const found = await team.resolveInvite(token);
    if (!isLatest()) return null;
    // On a phone they would cover the card.
    closeSheets();
    invitation.set({
      token,
      orgName: found.org_name,
      invitedBy: found.invited_by ?? null,
      inviteeName: found.invitee_name || null,
      role: found.role,
      awaitsSignIn: false,
    });
    return null;
  } catch (error) {
    if (!isLatest()) return null;
    if (!isTransientError(error)) unfollowedLink.set(null);
    return isApiError(error) ? error.message : null;
  }
}

/** Joining moves to another organisation, which closes the screens under the card. */
export const acceptInvitation = () => closeScreens(() => void accept());

async function accept(): Promise<void> {
  const pending = invitation.get();
  if (!pending || accepting.get()) return;
  accepting.set(true);
  const signedIn = await hasSession().catch(() => false);
  accepting.set(false);
  if (signedIn) return finishAcceptInvite();
  invitation.set({ ...pending, awaitsSignIn: true });
  launchPhase.set('auth');
}

/** Accepts the open invitation in the name of whoever is signed in now, and goes on to the home screen. */
export async function finishAcceptInvite(): Promise<void> {
  const pending = invitation.get();
  if (!pending || accepting.get()) return;
  accepting.set(true);
  const isLatest = openings.begin();
  let { joined } = pending;
  let canRetry = false;
  let signedOut = false;
  try {
    joined ??= await team.acceptInvite(pending.token, pending.orgName);
    await refreshOrgs();
    refreshMe().catch(() => {});
    if (isLatest()) {
      setCurrentOrg(joined.org_id);
      showHomeTab('reports');
    }
    // It may have opened further dashboards of an organisation that is on screen already.
    if (joined.already_member) refreshDashboards().catch(() => {});
    showToast(inviteAcceptedToast(joined));
    track('invite_accept_finished', { ok: true });
  } catch (error) {
    track('invite_accept_finished', { ok: false, code: errorCodeOf(error) });
    // The request itself may have found out that the stored session had expired.
    signedOut = !hasTokens();
    canRetry = isTransientError(error) || (signedOut && !joined);
    if (!signedOut && isApiError(error)) showToast(error.message, 'bar', 'error');
    // An earlier try whose reply was lost may have used the invitation up, and made the user a member.
    if (!canRetry && !signedOut) refreshOrgs().catch(() => {});
  } finally {
    accepting.set(false);
    // The card stays for another try, unless it was dismissed meanwhile: the link may be hard to find again.
    if (invitation.get()?.token === pending.token) {
      invitation.set(canRetry ? { ...pending, joined, awaitsSignIn: signedOut } : null);
    }
    launchPhase.set(signedOut ? 'auth' : 'app');
  }
}
