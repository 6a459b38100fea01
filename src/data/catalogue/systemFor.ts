/*
 * Gives a system known by the service's id its look in the app. The id is translated to a built-in
 * row where there is one, whose name, colours and logo are borrowed; neutral defaults fill in for
 * the rest.
 */
import type { TextKey } from '@/i18n/dictionary';
import { LOGOS } from './logos';
import type { SystemEntry } from './systemEntry';
import { systemById } from './systems';

/**
 * From the service's id to the built-in one; ids that are equal on both sides need no entry.
 */
const BUILT_IN_IDS: ReadonlyMap<string, string> = new Map([
  ['reviews_yandex', 'reviews-yandex'],
  ['reviews_2gis', 'reviews-2gis'],
  ['pgext', 'pgdb'],
]);

/** Systems with a logo but no built-in row. */
const OWN_LOGOS: ReadonlyMap<string, SystemEntry['logo']> = new Map([
  ['iiko_realtime', LOGOS.iikoRealtime],
  ['iikocard', LOGOS.iikocard],
  ['meta_ads', LOGOS.metaAds],
  ['meta_instagram', LOGOS.instagram],
  ['onecdt', LOGOS.onec],
]);

/**
 * Typed for unknown keys, so null, undefined or an unfamiliar category can be looked up and simply
 * miss.
 */
const CATEGORY_KEYS: ReadonlyMap<unknown, TextKey> = new Map([
  ['pos', 'onb.cat.pos'],
  ['reviews', 'onb.cat.reviews'],
  ['ads', 'onb.cat.ads'],
  ['context', 'onb.cat.context'],
  ['erp', 'onb.cat.erp'],
  ['tables', 'onb.cat.tables'],
  ['marketplace', 'onb.cat.marketplace'],
  ['crm', 'onb.cat.crm'],
  ['pg', 'csrc.cat.pg'],
]);

/** The built-in row for one of the service's ids. */
export function visualFor(id: string): SystemEntry | undefined {
  return systemById(BUILT_IN_IDS.get(id) ?? id);
}

/**
 * A logo of its own doesn't make a system a known one: `onecdt` gets the 1C picture but keeps the
 * title sent and the default colour.
 */
export function logoFor(id: string): SystemEntry['logo'] {
  return OWN_LOGOS.get(id) ?? visualFor(id)?.logo;
}

export function categoryKeyOf(category?: string | null): TextKey {
  return CATEGORY_KEYS.get(category) ?? 'onb.cat.other';
}

/** An entry for a system known only by id and title. */
export function systemFor(
  { id, title, category }: { id: string; title: string; category?: string | null },
  overrides: Partial<SystemEntry> = {},
): SystemEntry {
  const known = visualFor(id);
  // The service's id is kept, not the built-in one. Credentials and industries start empty instead
  // of taking the demo's values. The mark is cut by code point, so 'Till' gives 'Ti' and a
  // surrogate pair isn't split. Overrides come last and win.
  return {
    id,
    name: known?.name ?? title,
    catKey: categoryKeyOf(category),
    bg: known?.bg ?? '#5B6B8C',
    mark: known?.mark ?? [...title].slice(0, 2).join(''),
    logo: logoFor(id),
    glyph: known?.glyph,
    badge: known?.badge,
    custom: known?.custom,
    creds: [],
    recommendedFor: [],
    historyFrom: known?.historyFrom ?? '',
    ...overrides,
  };
}
