import { keyValueStore } from '@/platform/storage/keyValueStore';

const ID = 'pelmora.currentOrgId';
/** Older clients kept the organisation's name, which two organisations may share. */
const LEGACY_NAME = 'pelmora.currentOrg';

/** What this device remembers of the organisation chosen last. */
export type SavedOrg = { id: string | null; legacyName: string | null };

export async function readSavedOrg(): Promise<SavedOrg> {
  const [id, legacyName] = await Promise.all([read(ID), read(LEGACY_NAME)]);
  return { id, legacyName };
}

/** Remembers a choice. Without storage it lasts until the client is closed. */
export async function saveOrgChoice(id: string): Promise<void> {
  await Promise.allSettled([keyValueStore.set(ID, id), keyValueStore.remove(LEGACY_NAME)]);
}

function read(key: string): Promise<string | null> {
  return keyValueStore.get(key).catch(() => null);
}
