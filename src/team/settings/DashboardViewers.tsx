/*
 * Lists the organisation's members with a switch each for access to one dashboard. A single grant
 * editor, bound to that dashboard, serves the whole list: the rows read the granted ids from it
 * and send their changes through it, and the retry control works on it too. The member's role and
 * the dashboard's `headOnly` flag can settle a switch without any grant.
 */
import { useEffect } from 'react';
import { seesAllDashboards, type Dashboard } from '@/dashboards/dashboard';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { toggleId } from '@/lib/idLists';
import {
  memberDisplayName,
  refreshOrgMembers,
  useOrgMembers,
  type OrgMember,
} from '@/session/members';
import { GroupFooter, GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowSwitch } from '@/ui/lists/ListRow';
import { RowGroup } from '@/ui/lists/RowGroup';
import { SupportTeamBadge } from '@/ui/people/SupportTeamBadge';
import { GrantsRetry } from '../grants/GrantsRetry';
import { useGrantEditor, type GrantEditor } from '../grants/useGrantEditor';
import { MemberAvatar } from '../kit/MemberAvatar';

/** A switch for each member who may see a shared dashboard. */
export function DashboardViewers({
  orgId,
  dashboard: { id, headOnly },
}: {
  orgId: string;
  dashboard: Dashboard;
}) {
  const t = useT();
  const members = useOrgMembers();
  const editor = useGrantEditor(orgId, { dashboardId: id });
  // A failed refresh is swallowed, and the list goes on showing what `useOrgMembers` holds. `void`
  // keeps the promise from being returned to React, which expects an effect to return a cleanup
  // function or nothing.
  useEffect(() => void refreshOrgMembers().catch(() => {}), []);

  if (members.length === 0) return null;
  return (
    <>
      <GroupLabel>{t('dm.whoLabel')}</GroupLabel>
      <GrantsRetry editor={editor} />
      <RowGroup>
        {members.map((member) => (
          <ViewerRow key={member.user_id} member={member} headOnly={headOnly} editor={editor} />
        ))}
      </RowGroup>
      <GroupFooter>{t(headOnly ? 'dm.whoHeadOnly' : 'dm.whoFooter')}</GroupFooter>
    </>
  );
}

type RowProps = { member: OrgMember; headOnly: boolean; editor: GrantEditor };

function ViewerRow({ member, headOnly, editor }: RowProps) {
  const t = useT();
  const name = useLocalized(memberDisplayName)(member);
  const role = t(`org.role.${member.role}`);
  const seesAll = seesAllDashboards(member.role);
  const locked = seesAll || headOnly || member.is_you || member.is_support_team;
  // `headOnly` overrides stored grants: a member whose id is in `granted` still shows as off,
  // while one whose role sees all dashboards shows as on through `seesAll` below.
  const granted = !headOnly && editor.granted?.includes(member.user_id);
  return (
    <GroupRow
      bold
      masked
      label={name}
      caption={seesAll ? t('mem.rowCaptionAll', { role }) : role}
      badge={member.is_support_team && <SupportTeamBadge />}
      leading={<MemberAvatar member={member} size={40} />}
    >
      <RowSwitch
        label={name}
        value={seesAll || granted}
        disabled={locked}
        onToggle={() => editor.update((ids) => toggleId(ids, member.user_id))}
      />
    </GroupRow>
  );
}
