import type { PeriodKind } from '@/api/dashboards/period';
import { matchesSearch } from '@/lib/searchText';
import type { LibraryItem } from '@/widgets/library/libraryItem';

/** The editor screen lists the same items as the dashboard's library, without the templates. */
export type EditorCatalogItem = LibraryItem;

type Source = { id: string; name: string };

export type CatalogRow = { key: string; source: Source } | { key: string; item: EditorCatalogItem };

/** A null `filterId` stands for all dashboards. */
export type CatalogView = { search: string; filterId: string | null };

/** Each dashboard that has a matching item, in list order, followed by those items. */
export function catalogRows(
  items: readonly EditorCatalogItem[],
  sources: readonly Source[],
  { search, filterId }: CatalogView,
): CatalogRow[] {
  const found = items.filter(({ title, description }) =>
    matchesSearch(`${title} ${description}`, search),
  );
  return sources
    .filter(({ id }) => filterId === null || id === filterId)
    .flatMap((source) => {
      const rows = found
        .filter(({ dashboardId }) => dashboardId === source.id)
        .map((item) => ({ key: item.key, item }));
      return rows.length > 0 ? [{ key: source.id, source }, ...rows] : [];
    });
}

/** A hidden widget returns to its own period; any other is copied to the one on screen. */
export function copyPeriod(item: EditorCatalogItem, shown: PeriodKind): string {
  return (item.hidden && item.periodType) || shown;
}
