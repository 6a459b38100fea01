/*
 * Loads the catalogue of connectable systems and keeps it for ten minutes per organisation and
 * language, so reopening a screen soon after needn't fetch it again. With the service off, the
 * built-in table takes its place.
 */
import { catalog } from '@/api/data/catalog';
import { useLocale } from '@/i18n/locale';
import { useLoad } from '@/lib/async/useLoad';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { catalogEntries, splitCatalog } from './catalog';
import type { SystemEntry } from './systemEntry';
import { SYSTEMS } from './systems';

const FRESH_FOR_MS = 600_000;
/**
 * One constant, so `all` keeps its identity between renders while nothing is loaded.
 */
const NO_SYSTEMS: SystemEntry[] = [];

const cache = createSessionMap<string, { storedAt: number; systems: SystemEntry[] }>();

export type Catalog = ReturnType<typeof useCatalog>;

/** The systems that can be connected; with an organisation, its private ones too. Empty until loaded. */
export function useCatalog(industry: string | null, orgId: string | null = null) {
  // The language is part of the key, so switching it doesn't reuse entries stored for another.
  const key = `${orgId ?? ''}:${useLocale()}`;
  const { data, status, retry } = useLoad(apiEnabled ? key : null, () => loadCatalog(key, orgId), {
    initial: () => cached(key),
  });
  const systems = apiEnabled ? data : SYSTEMS;
  const all = systems ?? NO_SYSTEMS;
  // Loading and error are reported only while there is nothing to show.
  return {
    ...splitCatalog(all, industry),
    all,
    loading: !systems && status === 'loading',
    error: !systems && status === 'error',
    retry,
  };
}

/**
 * An entry ten minutes old counts as absent but stays in the map until replaced.
 */
function cached(key: string): SystemEntry[] | undefined {
  const entry = cache.get(key);
  return entry && Date.now() - entry.storedAt < FRESH_FOR_MS ? entry.systems : undefined;
}

async function loadCatalog(key: string, orgId: string | null): Promise<SystemEntry[]> {
  const fresh = cached(key);
  if (fresh) return fresh;
  // Taken before the request: if the session changes during the wait, the caller still gets the
  // list, but it isn't stored.
  const isSameSession = sessionGuard();
  const systems = catalogEntries(await catalog.list(orgId));
  if (isSameSession()) cache.set(key, { storedAt: Date.now(), systems });
  return systems;
}
