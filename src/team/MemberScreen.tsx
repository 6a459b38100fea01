/*
 * Lets a manager look at one member and choose which shared dashboards that member sees. It needs
 * an organisation that passes canManageGrants and a member the viewer may open; otherwise it draws
 * nothing, and it leaves once the member is refused or known to be gone. Members whose role sees
 * all dashboards get a notice, others the grant editor in MemberAccess. Viewers who pass
 * canManageTeam also get the identity block and, unless they look at themselves, the activity card
 * and removal.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { seesAllDashboards } from '@/dashboards/dashboard';
import { useDashboards, useDashboardsLoadState } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { openRoute } from '@/lib/navigation';
import { canManageGrants, canManageTeam } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import { combineLoadStatus } from '@/lib/state/loadState';
import { getCurrentOrgId } from '@/session/currentOrg';
import {
  memberDisplayName,
  removeOrgMember,
  useOrgMembers,
  useOrgMembersLoadState,
  type OrgMember,
} from '@/session/members';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useLeaveWhen, useRouteOrg } from '@/ui/navigation/routeOrg';
import { ManagementListSkeleton } from '@/ui/placeholders/ManagementListSkeleton';
import { PushHeader } from '@/ui/screen/PushHeader';
import { MemberActivityCard } from './activity/MemberActivityCard';
import { useGrantEditor } from './grants/useGrantEditor';
import { DangerCard } from './kit/DangerCard';
import { LoadCard } from './kit/LoadCard';
import { NoDashboards } from './kit/NoDashboards';
import { PageScroll } from './kit/PageScroll';
import { BrandNotice } from './kit/texts';
import { MemberDashboards } from './members/MemberDashboards';
import { MemberIdentity } from './members/MemberIdentity';
import { refreshTeam } from './members/refreshTeam';
import { canOpenMember } from './roles/permissions';

export default function MemberScreen({ params, navigation }: ScreenProps<'org-member'>) {
  const { orgId, userId } = params;
  const t = useT();
  const nameOf = useLocalized(memberDisplayName);
  const org = useRouteOrg(orgId, navigation, canManageGrants);
  const member = useOrgMembers().find(({ user_id }) => user_id === userId);
  // Support team members are refused whatever their role; for the others canOpenMember decides
  // from the viewer's role and the member.
  const refused =
    !!org && !!member && (!!member.is_support_team || !canOpenMember(org.role, member));
  // A missing member counts as gone only when the list is ready. While it loads, absence proves
  // nothing, and leaving then would close the screen too early.
  const isGone = useOrgMembersLoadState().status === 'ready' && !member;
  useLeaveWhen(!!org && (refused || isGone), navigation);
  // The void makes the effect return undefined, since React would take a returned promise for a
  // cleanup function. A rejection is dropped here; MemberAccess takes its error card from the load
  // states.
  useEffect(() => void refreshTeam().catch(() => {}), []);

  // Testing refused here as well keeps the member's details off the screen until it is left.
  if (!org || !member || refused) return null;
  const name = nameOf(member);
  const isAdmin = canManageTeam(org.role);

  // Runs once the question is confirmed. removeOrgMember gets a user id but no organisation, so
  // the current one must be checked at this moment and not when the question opens. Only success
  // goes back; after a failure the screen stays.
  async function remove() {
    // The same person may belong to an organisation that a push has switched to under the question.
    if (getCurrentOrgId() !== orgId) return;
    const { ok } = await saveWithFeedback(() => removeOrgMember(userId), {
      saved: t('org.removedToast', { name }),
    });
    if (ok) navigation.goBack();
  }

  const askToRemove = () =>
    confirmSheet({
      title: t('org.removeMemberConfirm', { name, org: org.name }),
      actions: [{ label: t('common.remove'), destructive: true, onPress: () => void remove() }],
    });

  return (
    <>
      <PushHeader masked title={name} onBack={navigation.goBack} />
      <PageScroll>
        {isAdmin && <MemberIdentity member={member} name={name} />}
        {seesAllDashboards(member.role) ? (
          <View style={styles.section}>
            <BrandNotice>{t('mng.acc.memberAllRole')}</BrandNotice>
          </View>
        ) : (
          <MemberAccess orgId={orgId} member={member} name={name} />
        )}
        {isAdmin && !member.is_you && (
          <>
            <MemberActivityCard
              {...params}
              onOpen={() => openRoute('org-member-activity', params)}
            />
            <DangerCard
              label={t('org.removeMember')}
              style={styles.section}
              onPress={askToRemove}
            />
          </>
        )}
      </PageScroll>
    </>
  );
}

/**
 * A component of its own, so the dashboard and grant hooks run just for members whose role doesn't
 * already see everything.
 */
function MemberAccess({ orgId, member, name }: { orgId: string; member: OrgMember; name: string }) {
  const t = useT();
  const shared = useDashboards().filter(({ personal }) => !personal);
  const status = combineLoadStatus(
    useDashboardsLoadState().status,
    useOrgMembersLoadState().status,
  );
  const editor = useGrantEditor(orgId, { userId: member.user_id });

  if (status === 'error')
    return <LoadCard status={status} failed="mng.acc.loadFailed" onRetry={refreshTeam} />;
  if (status !== 'ready')
    return <ManagementListSkeleton variant="points" label={t('mng.acc.loading')} />;
  // Must follow both status checks: an unfinished load can also give an empty list, which would
  // then read as having no dashboards.
  if (shared.length === 0) return <NoDashboards sub={t('empty.memberDashSub')} />;
  return <MemberDashboards name={name} shared={shared} editor={editor} />;
}

const styles = StyleSheet.create({ section: { marginTop: 22 } });
