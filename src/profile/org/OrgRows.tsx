/*
 * Lists the links to an organisation's own screens, leaving out those that the user may not open.
 * Three independent sources decide: the role in this organisation, the agent section, and
 * membership of the support team. The team row is shown to everyone.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { canManageDashboardContent, canManageGrants, canManageOperationalData } from '@/lib/roles';
import { expectNextTap } from '@/platform/input/tapGuard';
import { useAgentSection } from '@/session/agentSection';
import { useIsSupportTeam } from '@/session/me';
import type { Org } from '@/session/organisations';
import { CloudIcon, PeopleIcon, SparklesIcon, TemplatesIcon } from '@/ui/icons/icons';
import { RowGroup } from '@/ui/lists/RowGroup';
import { BrandRow } from '../brand/BrandRow';
import { ProfileRow } from '../ProfileRow';

/** The organisation's screens that the user's role may open. */
export function OrgRows({ org }: { org: Org }) {
  const t = useT();
  // The role is the one in the organisation passed in. Two checks shape the dashboards row:
  // managing content makes it appear, and managing grants picks the caption that mentions access.
  // A regular user thus gets the row with the shorter caption, an admin with the longer one.
  const { id: orgId, role } = org;
  const isSupportTeam = useIsSupportTeam();
  // Depends on the agent section and not on the role, so a reader may see the memory row too.
  const { tabEnabled: hasAgent } = useAgentSection();

  // Shared by the three screens that are lists themselves. The agent memory row calls openRoute
  // directly, without announcing a next tap.
  function openList(name: 'org-team' | 'org-dashboards' | 'org-data') {
    // Its rows only open something in turn.
    expectNextTap();
    // The tap is announced before navigating, so that the guard knows of it when the new screen
    // takes over.
    openRoute(name, { orgId });
  }

  return (
    <RowGroup style={styles.card}>
      <ProfileRow
        Icon={PeopleIcon}
        label={t('org.groupTeam')}
        caption={t('org.teamRowSub')}
        onPress={() => openList('org-team')}
      />
      {canManageDashboardContent(role) && (
        <ProfileRow
          Icon={TemplatesIcon}
          label={t('profile.dashAccess')}
          caption={t(canManageGrants(role) ? 'mng.acc.rowSub' : 'dm.rowSubEditor')}
          onPress={() => openList('org-dashboards')}
        />
      )}
      {canManageOperationalData(role) && (
        <ProfileRow
          Icon={CloudIcon}
          label={t('org.groupData')}
          caption={t('org.dataRowSub')}
          onPress={() => openList('org-data')}
        />
      )}
      {hasAgent && (
        <ProfileRow
          Icon={SparklesIcon}
          label={t('agent.memTitle')}
          caption={t('agent.memRowSub')}
          onPress={() => openRoute('agent-memory', { orgId })}
        />
      )}
      {isSupportTeam && <BrandRow org={org} />}
    </RowGroup>
  );
}

const styles = StyleSheet.create({ card: { marginTop: 12 } });
