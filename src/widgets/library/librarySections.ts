/*
 * Turns the flat list of library items into sections, filter chips and rows of two tiles. Sections
 * and chips come from the same grouping, so a group's chip id is its section key and can be
 * compared with it directly. The search narrows the items before they are grouped, the filter then
 * picks a section, and libraryRows flattens the result for a single list. No state is kept here:
 * the outcome follows from the items and the view passed in.
 */
import { matchesSearch } from '@/lib/searchText';
import {
  isAvailable,
  LIBRARY_TOPICS,
  type LibraryItem,
  type LibraryTab,
  type LibraryTopic,
} from './libraryItem';

export const ALL_FILTER = 'all';
export const HIDDEN_FILTER = 'hidden';

type Heading =
  | { kind: 'hidden' }
  | { kind: 'dashboard'; name: string }
  | { kind: 'topic'; name: LibraryTopic };

export type LibrarySection = Heading & { key: string; items: LibraryItem[] };

export type LibraryFilter = (Heading | { kind: 'all' }) & { id: string };

export type LibraryRow =
  | { id: string; section: LibrarySection }
  | { id: string; pair: [LibraryItem, LibraryItem | null] };

/** A tab's items by topic, or by dashboard with the hidden ones first. */
export function libraryGroups(all: readonly LibraryItem[], tab: LibraryTab): LibrarySection[] {
  const items = all.filter(({ origin }) => origin === tab);
  const groups = tab === 'system' ? byTopic(items) : byDashboard(items);
  // Topics without items and the prepared hidden group can be empty; dropping them here keeps out
  // bare headings and chips that lead nowhere.
  return groups.filter((group) => group.items.length > 0);
}

function byTopic(items: LibraryItem[]): LibrarySection[] {
  return LIBRARY_TOPICS.map((name) => ({
    key: `topic:${name}`,
    kind: 'topic',
    name,
    items: items.filter(({ topic }) => topic === name),
  }));
}

function byDashboard(items: LibraryItem[]): LibrarySection[] {
  const groups = new Map<string, LibrarySection>();
  // A Map iterates in insertion order, so adding this group before the loop puts it first, however
  // late a hidden item turns up.
  groups.set(HIDDEN_FILTER, { key: HIDDEN_FILTER, kind: 'hidden', items: [] });
  for (const item of items) {
    // Grouping goes by dashboard id, so two dashboards with the same name stay apart.
    const key = item.hidden ? HIDDEN_FILTER : `dashboard:${item.dashboardId}`;
    const group = groups.get(key);
    if (group) group.items.push(item);
    else groups.set(key, { key, kind: 'dashboard', name: item.dashboardName, items: [item] });
  }
  return [...groups.values()];
}

/** "All", then a filter for each group; the hidden group's comes last. */
export function libraryFilters(items: readonly LibraryItem[], tab: LibraryTab): LibraryFilter[] {
  const filters = libraryGroups(items, tab).map((group) => ({ ...group, id: group.key }));
  return [{ id: ALL_FILTER, kind: 'all' }, ...lastOf(filters, ({ kind }) => kind === 'hidden')];
}

export type LibraryView = { tab: LibraryTab; filterId: string; search: string };

export function librarySections(
  items: readonly LibraryItem[],
  { tab, filterId, search }: LibraryView,
): LibrarySection[] {
  // Title and description are joined, so one query can span both.
  const found = items.filter((item) => matchesSearch(`${item.title} ${item.description}`, search));
  return libraryGroups(found, tab)
    .filter(({ key }) => filterId === ALL_FILTER || key === filterId)
    .map((group) => ({ ...group, items: lastOf(group.items, (item) => !isAvailable(item)) }));
}

export function libraryRows(sections: readonly LibrarySection[]): LibraryRow[] {
  // An item at an even index opens a row and takes its right neighbour: three items give [0, 1]
  // and [2, null].
  return sections.flatMap((section) => [
    { id: `head:${section.key}`, section },
    ...section.items.flatMap((item, index): LibraryRow[] =>
      index % 2 === 0
        ? [{ id: `row:${item.key}`, pair: [item, section.items[index + 1] ?? null] }]
        : [],
    ),
  ]);
}

/** The chosen tab and filter, or what stands in for them while they have no items. */
export function shownView(items: readonly LibraryItem[], chosen: LibraryView): LibraryView {
  const has = (tab: LibraryTab) => items.some(({ origin }) => origin === tab);
  // Tries the chosen tab, then 'system', and settles for 'org', even if that is empty too.
  const tab = [chosen.tab, 'system' as const].find(has) ?? 'org';
  // The search plays no part in this check, so a query without matches does not reset the filter.
  const isOffered = libraryGroups(items, tab).some(({ key }) => key === chosen.filterId);
  return { ...chosen, tab, filterId: isOffered ? chosen.filterId : ALL_FILTER };
}

/** Moves the matching members to the end; both parts keep their order. */
function lastOf<T>(list: readonly T[], isLast: (member: T) => boolean): T[] {
  return [...list.filter((member) => !isLast(member)), ...list.filter(isLast)];
}
