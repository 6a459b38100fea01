import { getLocale } from '@/i18n/locale';
import type { Dashboard } from '../dashboard';

/** How the picker arranges dashboards. Names sort by the interface language: in a component, use `useLocalized`. */

export type Scope = 'mine' | 'shared';
export type Folder = { id: string; name: string };
export type FolderSummary = Folder & { count: number };
/** One collapsible block of the list: a folder, or the dashboards of a scope that are in none. */
export type Group = { key: string; folder: Folder | null; dashboards: Dashboard[] };
export type Section = { scope: Scope; groups: Group[] };

const SCOPES = ['mine', 'shared'] as const;
export const SCOPE_LABEL = { mine: 'dlist.mine', shared: 'dlist.shared' } as const;

/** With more dashboards than this, folders start closed. */
const OPEN_ALL_LIMIT = 12;

export function scopeOf({ personal }: Dashboard): Scope {
  return personal ? 'mine' : 'shared';
}

export function groupKeyOf(dashboard: Dashboard): string {
  return dashboard.folderId ?? noneGroupKey(scopeOf(dashboard));
}

export function hasBothScopes(dashboards: readonly Dashboard[]): boolean {
  return new Set(dashboards.map(scopeOf)).size === SCOPES.length;
}

// Survives logout: it depends on the language alone.
const collators = new Map<string, Intl.Collator>();

/** Ignores case and accents, and puts "Shop 9" before "Shop 10". */
function byName() {
  const locale = getLocale();
  const collator =
    collators.get(locale) ?? new Intl.Collator(locale, { sensitivity: 'base', numeric: true });
  collators.set(locale, collator);
  return (a: { name: string }, b: { name: string }) => collator.compare(a.name, b.name);
}

export function sortedDashboards(dashboards: readonly Dashboard[]): Dashboard[] {
  return [...dashboards].sort(byName());
}

export function foldersOf(dashboards: readonly Dashboard[], scope: Scope): FolderSummary[] {
  const folders = new Map<string, FolderSummary>();
  for (const dashboard of dashboards) {
    const { folderId: id, folderName } = dashboard;
    if (id === null || scopeOf(dashboard) !== scope) continue;
    const folder = folders.get(id) ?? { id, name: folderName ?? '', count: 0 };
    folders.set(id, { ...folder, count: folder.count + 1 });
  }
  return [...folders.values()].sort(byName());
}

/** "Mine", then "Shared"; in each, the dashboards without a folder first. Nothing empty is listed. */
export function pickerSections(dashboards: readonly Dashboard[]): Section[] {
  return SCOPES.map((scope) => {
    const own = sortedDashboards(dashboards.filter((dashboard) => scopeOf(dashboard) === scope));
    const groups = [null, ...foldersOf(own, scope)].map((folder) => {
      const key = folder?.id ?? noneGroupKey(scope);
      return { key, folder, dashboards: own.filter((dashboard) => groupKeyOf(dashboard) === key) };
    });
    return { scope, groups: groups.filter((group) => group.dashboards.length > 0) };
  }).filter(({ groups }) => groups.length > 0);
}

export function initialOpenGroups(
  dashboards: readonly Dashboard[],
  selectedId?: string | null,
): string[] {
  const open = dashboards.filter(
    ({ id }) => dashboards.length <= OPEN_ALL_LIMIT || id === selectedId,
  );
  return [...new Set([...SCOPES.map(noneGroupKey), ...open.map(groupKeyOf)])];
}

function noneGroupKey(scope: Scope): string {
  return `none-${scope}`;
}
