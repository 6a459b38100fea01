import { track } from '@/analytics/analytics';
import { team, type InviteLink } from '@/api/organisation/team';
import { apiEnabled } from '@/platform/network/service';
import { buildSettings } from '@/platform/version/buildSettings';
import { createOrgScopedStore } from '@/session/orgs/orgScopedStore';

type InviteRequest = Parameters<typeof team.createInvite>[1];

/** The current organisation's one-time links that nobody has used yet. */
const links = createOrgScopedStore<InviteLink[]>({
  load: team.invites,
  empty: [],
  // "No links" is an answer too: a failed refresh keeps it on screen.
  isEmpty: () => false,
});

export const useInviteLinks = links.useValue;
export const useInviteLinkLoadState = links.useLoadState;
export const refreshInviteLinks = links.refresh;

/** Undefined when the user has switched organisation or signed out meanwhile. */
export async function createInviteLink(body: InviteRequest): Promise<InviteLink | undefined> {
  if (!apiEnabled) return createDemoLink(body);
  return links.mutate(async (orgId) => {
    const link = await team.createInvite(orgId, body);
    track('team_invite_created', { role: link.role });
    return link;
  }, withLink);
}

export function revokeInviteLink(id: string): Promise<void> {
  return links.mutateOptimistically(
    async (orgId) => {
      await team.revokeInvite(orgId, id);
      track('team_invite_revoked');
    },
    (list) => list.filter((link) => link.id !== id),
  );
}

function createDemoLink(body: InviteRequest): InviteLink {
  const id = `${Date.now().toString(36)}-${(links.get().length + 1).toString(36)}`;
  const link = { ...body, id, url: `${buildSettings.linkHost}/i/${id}` };
  links.update((list) => withLink(list, link));
  return link;
}

/** A refresh may have brought the new link already. */
function withLink(list: InviteLink[], link: InviteLink): InviteLink[] {
  return [link, ...list.filter(({ id }) => id !== link.id)];
}
