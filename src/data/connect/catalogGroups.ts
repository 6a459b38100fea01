/*
 * Sorts systems into the catalogue's fixed groups and tells whether a point may take one more
 * connection of a system.
 */
import type { TextKey } from '@/i18n/dictionary';
import type { SystemEntry } from '../catalogue/systemEntry';

type Group = { id: string; titleKey: TextKey; categories: TextKey[] };

/**
 * The array order is the display order. The two groups without categories are not matched by
 * category: "private" is reached through visibility, "other" as the fallback.
 */
const CATALOG_GROUPS: Group[] = [
  { id: 'private', titleKey: 'mng.cat.groupPrivate', categories: [] },
  { id: 'sales', titleKey: 'mng.cat.groupSales', categories: ['onb.cat.pos'] },
  { id: 'crm', titleKey: 'mng.cat.groupCrm', categories: ['onb.cat.crm'] },
  { id: 'reviews', titleKey: 'mng.cat.groupReviews', categories: ['onb.cat.reviews'] },
  { id: 'ads', titleKey: 'mng.cat.groupAds', categories: ['onb.cat.ads'] },
  { id: 'context', titleKey: 'mng.cat.groupContext', categories: ['onb.cat.context'] },
  { id: 'custom', titleKey: 'mng.cat.groupCustom', categories: ['onb.cat.tables', 'csrc.cat.pg'] },
  { id: 'other', titleKey: 'mng.cat.groupOther', categories: [] },
];

/**
 * Private visibility overrides the category, except for ads: a private "onb.cat.pos" system lands
 * in "private", a private "onb.cat.ads" one stays in "ads".
 */
function catalogGroupOf({ catKey, visibility }: SystemEntry): string {
  const group = CATALOG_GROUPS.find(({ categories }) => categories.includes(catKey))?.id ?? 'other';
  return visibility === 'private' && group !== 'ads' ? 'private' : group;
}

/** The groups that have systems, in display order. */
export function groupCatalog(systems: SystemEntry[]) {
  return CATALOG_GROUPS.map(({ id, titleKey }) => ({
    id,
    titleKey,
    items: systems.filter((sys) => catalogGroupOf(sys) === id),
  })).filter(({ items }) => items.length > 0);
}

/**
 * A missing limit means one connection, whereas null means no limit, as the default replaces only
 * undefined.
 */
export function canConnectMore({ connectionLimit = 1 }: SystemEntry, connected: number): boolean {
  return connectionLimit === null || connected < connectionLimit;
}
