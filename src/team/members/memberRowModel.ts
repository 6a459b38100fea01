import { seesAllDashboards } from '@/dashboards/dashboard';
import { t } from '@/i18n/translate';
import { canManageGrants, canManageTeam, type OrgRole } from '@/lib/roles';
import type { LoadStatus } from '@/lib/state/loadState';
import type { OrgMember } from '@/session/members';
import type { GrantMap } from '../grants/useMemberGrants';
import { presenceOf, type Presence } from './presence';

export type TeamView = {
  viewer: OrgRole;
  grants: { status: LoadStatus; byMember: GrantMap };
  /** The number of shared dashboards. */
  total: number;
  now: Date;
};

type MemberRowModel = {
  caption: string;
  presence?: Presence | null;
  note?: string;
  /** The number of granted dashboards. */
  seen?: number;
  /** That number is still loading. */
  pending?: boolean;
};

/** What a member's row says. With a presence in the caption, the access moves to a note below it. */
export function memberRowModel(
  member: OrgMember,
  { viewer, grants, total, now }: TeamView,
): MemberRowModel {
  const role = t(`org.role.${member.role}`);
  if (member.is_you) return { caption: t('mem.rowCaptionSelf', { role }) };
  const presence = canManageTeam(viewer) ? presenceOf(member, now) : null;
  if (seesAllDashboards(member.role)) {
    if (!presence) return { caption: t('mem.rowCaptionAll', { role }) };
    return { caption: role, presence, note: t('mem.seesAll') };
  }
  if (grants.status !== 'ready') {
    return {
      caption: role,
      presence,
      pending: canManageGrants(viewer) && grants.status !== 'error',
    };
  }
  const seen = grants.byMember.get(member.user_id)?.length ?? 0;
  if (!presence) return { caption: t('mem.rowCaption', { role, n: seen, total }), seen };
  return { caption: role, presence, note: t('act.seen.sees', { n: seen, m: total }), seen };
}
