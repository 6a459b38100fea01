/*
 * Turns the service's catalogue items into the app's entries and picks groups from them.
 * Conversion cleans the texts and lays the service's facts over the built-in look; the recommended
 * and custom groups are then filtered from finished entries.
 */
import type { CatalogItem } from '@/api/data/catalog';
import type { SystemEntry } from './systemEntry';
import { systemFor, visualFor } from './systemFor';
import { DEFAULT_RECOMMENDED, SYSTEMS } from './systems';

const DEFAULT_ORDER = 1000;

export function toSystemEntry(item: CatalogItem): SystemEntry {
  // Titles are trimmed before the filter, so one of mere spaces counts as blank. A blank summary
  // becomes null, but its data set stays.
  const datasets = (item.datasets ?? [])
    .map(({ title, summary }) => ({ title: title.trim(), summary: summary.trim() || null }))
    .filter(({ title }) => title);
  const pointFields = item.point_fields?.map((field) => ({
    ...field,
    note: field.note?.trim() || undefined,
  }));
  // Keys set to undefined still replace the built-in value: `gsheets` sent without `custom` loses
  // its wizard.
  return systemFor(
    { ...item, title: item.title || item.id },
    {
      geo: item.geo || undefined,
      provides: unlessEmpty(item.provides),
      summary: item.summary?.trim() || undefined,
      datasets: unlessEmpty(datasets),
      visibility: item.visibility === 'private' ? 'private' : 'public',
      soon: item.soon || undefined,
      custom: item.custom ?? undefined,
      creds: item.credentials ?? [],
      pointFields: unlessEmpty(pointFields),
      recommendedFor: item.recommended_for ?? [],
      connectionLimit: item.max_connections_per_source,
    },
  );
}

/** The whole catalogue in the service's order. */
export function catalogEntries(items: CatalogItem[]): SystemEntry[] {
  // Sorts a copy, because `sort` works in place. Equal orders keep the sequence they were sent in.
  return [...items]
    .sort((a, b) => (a.order ?? DEFAULT_ORDER) - (b.order ?? DEFAULT_ORDER))
    .map(toSystemEntry);
}

export function recommendedSystems(industry?: string | null, systems = SYSTEMS): SystemEntry[] {
  return systems.filter(({ id, custom, recommendedFor }) => {
    if (custom) return false;
    if (industry) return recommendedFor.includes(industry);
    // The default list holds built-in ids, so `reviews_2gis` is looked up as `reviews-2gis`.
    return DEFAULT_RECOMMENDED.includes(visualFor(id)?.id ?? id);
  });
}

export function customSystems(systems = SYSTEMS): SystemEntry[] {
  return systems.filter(({ custom }) => custom);
}

export function splitCatalog(systems: SystemEntry[], industry?: string | null) {
  return { recommended: recommendedSystems(industry, systems), custom: customSystems(systems) };
}

export function shouldShowRecommendedHeading(recommended: readonly SystemEntry[]): boolean {
  return recommended.length > 0;
}

/**
 * Undefined lets a later `??` move on to its fallback, where an empty list would stop it.
 */
function unlessEmpty<T>(list: T[] | null | undefined): T[] | undefined {
  return list?.length ? list : undefined;
}
