/*
 * Keeps one prompt library per tenant and language for the length of a session. The hook triggers
 * a load when its tenant, language or enabled flag changes, and reads whatever the store holds for
 * that key. Calls for the same key share one request, and a loaded copy serves for ten minutes.
 */
import { useEffect } from 'react';
import { agent } from '@/api/agent/agent';
import type { PromptLibrary } from '@/api/agent/starters';
import { getLocale, useLocale } from '@/i18n/locale';
import { createSessionMap, createSessionStore, sessionGuard } from '@/lib/state/sessionReset';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import { cleanPromptLibrary } from './cleanStarters';

export type PromptLibraryState =
  | { status: 'loading' }
  | { status: 'ready'; library: PromptLibrary; at: number }
  | { status: 'error' };

const LIBRARY_TTL_MS = 600_000;
const LOADING: PromptLibraryState = { status: 'loading' };

const libraries = createSessionStore<Partial<Record<string, PromptLibraryState>>>({});
const loads = createSessionMap<string, Promise<void>>();

const keyOf = (tenant: ChatTenant, locale: string) => `${chatTenantKey(tenant)}:${locale}`;

/** Loads the library in the current language, unless a fresh copy is there. Never rejects. */
export function refreshPromptLibrary(tenant: ChatTenant): Promise<void> {
  const key = keyOf(tenant, getLocale());
  const held = libraries.get()[key];
  if (held?.status === 'ready' && Date.now() - held.at < LIBRARY_TTL_MS) return Promise.resolve();
  // The entry is set before load can delete it, because load deletes only after its await.
  const loading = loads.get(key) ?? load(tenant.orgId, key);
  loads.set(key, loading);
  return loading;
}

async function load(orgId: string, key: string) {
  const isSameSession = sessionGuard();
  const store = (state: PromptLibraryState) => libraries.set({ ...libraries.get(), [key]: state });
  const status = libraries.get()[key]?.status;
  // A retry after an error shows loading again, while an outdated library stays on screen until
  // its successor arrives.
  if (status === 'error') store(LOADING);
  const library = await agent
    .promptLibrary(orgId, getLocale())
    .then(cleanPromptLibrary, () => null);
  // After a session change the result is dropped, and the new session's entry in loads is left
  // alone.
  if (!isSameSession()) return;
  loads.delete(key);
  // A failed refresh keeps the old library and its old time, so the next call tries again.
  if (library) store({ status: 'ready', library, at: Date.now() });
  else if (status !== 'ready') store({ status: 'error' });
}

export function usePromptLibrary(tenant: ChatTenant | null, enabled: boolean): PromptLibraryState {
  const locale = useLocale();
  const { orgId, userId } = tenant ?? {};
  useEffect(() => {
    if (orgId && userId && enabled && locale) void refreshPromptLibrary({ orgId, userId });
  }, [orgId, userId, enabled, locale]);
  return libraries.useSelector((all) => (tenant && all[keyOf(tenant, locale)]) ?? LOADING);
}

/** Whether to offer the library's button. */
export function isPromptLibraryShown(state: PromptLibraryState): boolean {
  // Stays visible during loading, and is hidden after an error or when no goal was usable.
  return state.status === 'ready' ? state.library.goals.length > 0 : state.status === 'loading';
}
