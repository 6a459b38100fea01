/*
 * Shows an organisation's team: invite links for those who may invite, the member list, and the
 * viewer's own account actions. The organisation is resolved without a role check, so the role
 * only decides which parts appear and whether grants are loaded. The members' load status governs
 * the list alone; invites and account actions stay in place while it loads or fails. Rows can open
 * the member's route or the support sheet, whose visibility is kept here.
 */
import { useEffect, useState } from 'react';
import { useDashboards } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { canInviteMembers, canManageGrants } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import {
  refreshOrgMembers,
  useOrgMembers,
  useOrgMembersLoadState,
  type OrgMember,
} from '@/session/members';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useReloadOnReturn } from '@/ui/navigation/reloadOnReturn';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { SupportTeamSheet } from '@/ui/people/SupportTeamSheet';
import { ManagementListSkeleton } from '@/ui/placeholders/ManagementListSkeleton';
import { usePullRefreshControl } from '@/ui/refresh/pullRefresh';
import { PushHeader } from '@/ui/screen/PushHeader';
import { useMinute } from '@/ui/timing/useMinute';
import { useMemberGrants } from './grants/useMemberGrants';
import { refreshInviteLinks } from './invites/inviteLinks';
import { InviteLinksPanel } from './invites/InviteLinksPanel';
import { LoadCard } from './kit/LoadCard';
import { PageScroll } from './kit/PageScroll';
import { AccountActions } from './members/AccountActions';
import { MemberRow } from './members/MemberRow';
import { refreshTeam } from './members/refreshTeam';
import { invitableRoles } from './roles/permissions';

type Props = ScreenProps<'org-team'> & { onAccountDeleted: () => void };

export function TeamScreen({ params: { orgId }, navigation, onAccountDeleted }: Props) {
  const t = useT();
  const org = useRouteOrg(orgId, navigation);
  const members = useOrgMembers();
  const { status } = useOrgMembersLoadState();
  // Personal dashboards are left out, so neither the invite panel nor the total given to the rows
  // includes them.
  const shared = useDashboards().filter(({ personal }) => !personal);
  // The role may still be undefined at this point, because the hook has to run before the null
  // return further down.
  const grants = useMemberGrants(canManageGrants(org?.role));
  const now = useMinute();
  const [supportOpen, setSupportOpen] = useState(false);
  const mayInvite = canInviteMembers(org?.role);

  // Runs once on mount. A rejection is dropped here; the list takes its error card from the
  // members' load state.
  useEffect(() => void refreshTeam().catch(() => {}), []);
  useReloadOnReturn(grants.reload);
  // The gesture waits for the team and, for those who may invite, for the invite links. For others
  // the second entry is plain false, which Promise.all treats as already resolved. One rejection
  // rejects the whole. The grants reload is started but not awaited.
  const refreshControl = usePullRefreshControl(() => {
    grants.reload();
    return Promise.all([refreshTeam(), mayInvite && refreshInviteLinks()]);
  });

  const openMember = ({ user_id }: OrgMember) =>
    openRoute('org-member', { orgId, userId: user_id });
  const showSupport = () => setSupportOpen(true);

  if (!org) return null;
  // Holds what is the same for every row, so each row adds only its member and the callbacks.
  const view = { viewer: org.role, grants, total: shared.length, now };
  // Retry in the error card reloads the members alone, since theirs is the one status tested for
  // the list. The zero state has no branch of its own: a ready list simply shows its count.
  return (
    <>
      <PushHeader title={t('org.groupTeam')} onBack={navigation.goBack} />
      <PageScroll refreshControl={refreshControl}>
        {mayInvite && (
          <InviteLinksPanel org={org.name} dashboards={shared} roles={invitableRoles(org.role)} />
        )}
        {status === 'error' ? (
          <LoadCard status={status} failed="org.membersLoadFailed" onRetry={refreshOrgMembers} />
        ) : status !== 'ready' ? (
          <ManagementListSkeleton variant="team" label={t('org.membersLoading')} />
        ) : (
          <>
            <GroupLabel>{t('org.membersCount', { n: members.length })}</GroupLabel>
            <RowGroup>
              {members.map((member) => (
                <MemberRow
                  key={member.user_id}
                  member={member}
                  view={view}
                  onOpen={openMember}
                  onSupport={showSupport}
                />
              ))}
            </RowGroup>
          </>
        )}
        <AccountActions org={org} onLeft={navigation.goBack} onAccountDeleted={onAccountDeleted} />
      </PageScroll>
      <SupportTeamSheet visible={supportOpen} onClose={() => setSupportOpen(false)} />
    </>
  );
}
