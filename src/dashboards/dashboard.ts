import type { DashboardRecord } from '@/api/dashboards/dashboards';
import type { OrgRole } from '@/lib/roles';

export type Dashboard = {
  id: string;
  name: string;
  /** The places of business whose data it draws on. */
  pointIds: string[];
  /** Folded away in the list of dashboards. */
  hidden: boolean;
  createdAt: string;
  createdBy: string | null;
  createdByName: string | null;
  createdByRole: OrgRole | null;
  /** Read by day, week and month, or over a range of dates. */
  periodMode: 'tabs' | 'range';
  /** Of the whole network, for its director alone: nobody else can be given access. */
  headOnly: boolean;
  /** The user's own. Once published it is a shared one for good. */
  personal: boolean;
  folderId: string | null;
  folderName: string | null;
  /** "3d:" and the icon's id; older dashboards may have the plain name of an icon. */
  icon: string | null;
  letters: string | null;
  color: string | null;
};

export function fromApi(record: DashboardRecord): Dashboard {
  return {
    id: record.id,
    name: record.name,
    pointIds: record.point_ids ?? [],
    hidden: record.hidden ?? false,
    createdAt: record.created_at,
    createdBy: record.created_by ?? null,
    createdByName: record.created_by_name ?? null,
    createdByRole: record.created_by_role ?? null,
    periodMode: record.period_mode === 'range' ? 'range' : 'tabs',
    headOnly: record.head_only === true,
    personal: record.personal === true,
    folderId: record.folder_id ?? null,
    folderName: record.folder_name ?? null,
    icon: record.icon ?? null,
    letters: record.letters ?? null,
    color: record.color ?? null,
  };
}

export function isRangeDashboard(dashboard: Dashboard | null | undefined): boolean {
  return dashboard?.periodMode === 'range';
}

/** What to show when nothing is chosen: a hidden dashboard only when there is no other. */
export function firstVisibleDashboard(
  list: readonly Dashboard[],
  excludedId?: string,
): Dashboard | undefined {
  const others = list.filter(({ id }) => id !== excludedId);
  return others.find(({ hidden }) => !hidden) ?? others[0];
}

/** Directors need no access to a dashboard: they see each one. */
export function seesAllDashboards(role: OrgRole): boolean {
  return role === 'admin';
}

/** The name itself, or with the first number that makes it a free one: "Sales 2". */
export function uniqueDashName(name: string, taken: readonly string[]): string {
  let free = name;
  for (let number = 2; taken.includes(free); number += 1) free = `${name} ${number}`;
  return free;
}
