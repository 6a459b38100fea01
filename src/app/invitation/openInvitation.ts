import type { team } from '@/api/organisation/team';
import type { OrgRole } from '@/lib/roles';
import { onSessionReset } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { unfollowedLink } from '../links/unfollowedLink';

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

/** The invitation that the user has opened and not yet answered. Its card covers everything else. */
export const invitation = createStore<Invitation | null>(null);

// Whoever signs in next has not joined, and must not be told so.
onSessionReset(() => {
  const pending = invitation.get();
  if (pending?.joined) invitation.set(null);
});

invitation.subscribe(() => unfollowedLink.set(invitation.get()?.token ?? null));
