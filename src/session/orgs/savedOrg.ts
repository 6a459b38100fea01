import { choiceStore } from '@/platform/storage/choiceStore';
import { keyValueStore } from '@/platform/storage/keyValueStore';

const ID = 'pelmora.currentOrgId';
/** Older clients kept the organisation's name, which two organisations may share. */
const LEGACY_NAME = 'pelmora.currentOrg';

/** What this device remembers of the organisation chosen last. */
export type SavedOrg = { id: string | null; legacyName: string | null };

export async function readSavedOrg(): Promise<SavedOrg> {
  const [id, legacyName] = await Promise.all([
    choiceStore.get(ID).catch(() => null),
    keyValueStore.get(LEGACY_NAME).catch(() => null),
  ]);
  return { id, legacyName };
}

/** Remembers a choice. Without storage it lasts until the client is closed. */
export async function saveOrgChoice(id: string): Promise<void> {
  await Promise.allSettled([choiceStore.set(ID, id), keyValueStore.remove(LEGACY_NAME)]);
}
