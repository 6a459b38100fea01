import { track } from '@/analytics/analytics';
import { isTransientError } from '@/api/client';
import { team } from '@/api/organisation/team';
import { hasSession, hasTokens } from '@/api/tokens';
import { refreshDashboards } from '@/dashboards/dashboards';
import { errorCodeOf, isApiError } from '@/lib/errorCode';
import type { OrgRole } from '@/lib/roles';
import { onSessionReset } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import { tabStorage } from '@/platform/storage/tabStorage';
import { setCurrentOrg } from '@/session/currentOrg';
import { refreshMe } from '@/session/me';
import { refreshOrgs } from '@/session/organisations';
import { showToast } from '@/ui/feedback/toast';
import { launchPhase } from '../launch/launchPhase';
import { inviteAcceptedToast } from './inviteAcceptedToast';

export type Invitation = {
  token: string;
  orgName: string;
  invitedBy: string | null;
  inviteeName: string | null;
  role: OrgRole;
  /** Hidden while the user signs in to accept it. */
  awaitsSignIn: boolean;
  /** The service's reply, once it has accepted: the token works only once. */
  joined?: Awaited<ReturnType<typeof team.acceptInvite>>;
};

const OPEN_TOKEN = 'pelmora.invitation';

/** The invitation that the user has opened and not yet answered. */
export const invitation = createStore<Invitation | null>(null);

// Survives logout: an invitation waits for its guest to sign in.
export const accepting = createStore(false);

// Whoever signs in next has not joined, and must not be told so.
onSessionReset(() => {
  const pending = invitation.get();
  if (pending?.joined) invitation.set(null);
});

// Its link is gone from the address by now, so a reload would lose it.
invitation.subscribe(() => tabStorage.set(OPEN_TOKEN, invitation.get()?.token ?? null));

/** Shows the invitation that was open when the page was reloaded. */
export async function restoreInvitation(): Promise<void> {
  const token = tabStorage.get(OPEN_TOKEN);
  if (token) await resolveInvite(token);
}

/** Shows the invitation behind a token, or why there is none. */
export async function resolveInvite(token: string): Promise<void> {
  if (!apiEnabled) return;
  tabStorage.set(OPEN_TOKEN, token);
  try {
    const found = await team.resolveInvite(token);
    invitation.set({
      token,
      orgName: found.org_name,
      invitedBy: found.invited_by ?? null,
      inviteeName: found.invitee_name || null,
      role: found.role,
      awaitsSignIn: false,
    });
  } catch (error) {
    showServiceError(error);
    if (!isTransientError(error)) tabStorage.set(OPEN_TOKEN, null);
  }
}

export async function acceptInvitation(): Promise<void> {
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
  let { joined } = pending;
  let canRetry = false;
  let signedOut = false;
  try {
    joined ??= await team.acceptInvite(pending.token, pending.orgName);
    await refreshOrgs();
    refreshMe().catch(() => {});
    setCurrentOrg(joined.org_id);
    // It may have opened further dashboards of an organisation that is on screen already.
    if (joined.already_member) refreshDashboards().catch(() => {});
    showToast(inviteAcceptedToast(joined));
    track('invite_accept_finished', { ok: true });
  } catch (error) {
    track('invite_accept_finished', { ok: false, code: errorCodeOf(error) });
    // The request itself may have found out that the stored session had expired.
    signedOut = !hasTokens();
    canRetry = isTransientError(error) || (signedOut && !joined);
    if (!signedOut) showServiceError(error);
    // An earlier try whose reply was lost may have used the invitation up, and made the user a member.
    if (!canRetry && !signedOut) refreshOrgs().catch(() => {});
  } finally {
    accepting.set(false);
    // The card stays for another try, unless it was dismissed meanwhile: the link may be hard to find again.
    const stays = canRetry && invitation.get() !== null;
    invitation.set(stays ? { ...pending, joined, awaitsSignIn: signedOut } : null);
    launchPhase.set(signedOut ? 'auth' : 'app');
  }
}

function showServiceError(error: unknown) {
  if (isApiError(error)) showToast(error.message, 'bar', 'error');
}
