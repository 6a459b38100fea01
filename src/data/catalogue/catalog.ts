import type { CatalogItem } from '../../api/data/catalog';
import { cleanLabel, recordsOf, requireRecords, textsOf } from '../replies';
import type { SystemEntry } from './systemEntry';
import { systemFor, visualFor } from './systemFor';
import { DEFAULT_RECOMMENDED, SYSTEMS } from './systems';

const DEFAULT_ORDER = 1000;

export function toSystemEntry(item: CatalogItem): SystemEntry {
  const datasets = recordsOf(item.datasets).flatMap((dataset) => {
    const title = cleanLabel(dataset.title);
    return title ? [{ title, summary: cleanLabel(dataset.summary) }] : [];
  });
  const pointFields = recordsOf(item.point_fields).map((field) => ({
    ...field,
    label: cleanLabel(field.label) ?? String(field.key),
    note: cleanLabel(field.note) ?? undefined,
  }));
  return systemFor(
    { ...item, title: cleanLabel(item.title) ?? item.id },
    {
      geo: item.geo === true || undefined,
      provides: unlessEmpty(textsOf(item.provides)),
      summary: cleanLabel(item.summary) ?? undefined,
      datasets: unlessEmpty(datasets),
      visibility: item.visibility === 'private' ? 'private' : 'public',
      soon: item.soon === true || undefined,
      custom: item.custom ?? undefined,
      creds: recordsOf(item.credentials).map(({ key, label, secure, required }) => ({
        key,
        label: cleanLabel(label) ?? String(key),
        secure,
        required,
      })),
      pointFields: unlessEmpty(pointFields),
      recommendedFor: textsOf(item.recommended_for),
      connectionLimit: item.max_connections_per_source,
    },
  );
}

/** The whole catalogue in the service's order. */
export function catalogEntries(items: CatalogItem[]): SystemEntry[] {
  return requireRecords(items)
    .filter(({ id }) => typeof id === 'string')
    .sort((a, b) => (a.order ?? DEFAULT_ORDER) - (b.order ?? DEFAULT_ORDER))
    .map(toSystemEntry);
}

export function recommendedSystems(industry?: string | null, systems = SYSTEMS): SystemEntry[] {
  return systems.filter(({ id, custom, recommendedFor }) => {
    if (custom) return false;
    if (industry) return recommendedFor.includes(industry);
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

function unlessEmpty<T>(list: T[]): T[] | undefined {
  return list.length > 0 ? list : undefined;
}
