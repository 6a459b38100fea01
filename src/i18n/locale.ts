import { createStore } from '@/lib/state/store';
import { setDocumentLanguage } from '@/platform/accessibility/documentLanguage';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { deviceLanguageTags } from '@/platform/system/deviceLocale';
import { withChunkRecovery } from '@/platform/version/chunkRecovery';
import { isLocale, pickLocale, type LocaleCode } from './locales';
import { hasLanguage, loadLanguage } from './messages';
import type { LanguagePart } from './messages.types';

const STORED_CHOICE = 'pelmora.locale';
const RETRY_MS = 2_000;

const locale = createStore<LocaleCode>('ru');
let chosen = false;
let wanted: LocaleCode | null = null;
let neededParts: LanguagePart[] = ['first'];

export const getLocale = locale.get;
export const useLocale = locale.useValue;
/** Calls `listener` when another language is shown, for what the service words. */
export const onLocaleChange = locale.subscribe;
/** The language that is shown once its texts have loaded. */
export const getWantedLocale = () => wanted ?? locale.get();

/** Whether the language is the user's own choice on this device, not the device's. */
export function hasChosenLocale(): boolean {
  return chosen;
}

export function detectLocale(): LocaleCode {
  return pickLocale(deviceLanguageTags());
}

/** Sets the language for this start: the stored choice, else the device's. Never rejects. */
export async function initLocale(): Promise<void> {
  chosen = false;
  const stored = await keyValueStore.get(STORED_CHOICE).catch(() => null);
  // A choice made during the read is newer than the stored one.
  if (chosen) return;
  chosen = isLocale(stored);
  await change(isLocale(stored) ? stored : detectLocale());
}

/** Stores the user's language; resolves once its messages have loaded and it is shown. */
export async function setLocale(code: LocaleCode): Promise<void> {
  chosen = true;
  keyValueStore.set(STORED_CHOICE, code).catch(() => {});
  await change(code);
}

/**
 * Loads the texts beyond the first screens', now and for every language chosen later. Null when they are there.
 * `lazyScreen` and `lazySheet` wait for this, so features never need to.
 */
export function loadAllTexts(): Promise<unknown> | null {
  neededParts = ['first', 'rest'];
  // The language may change meanwhile, so look again once this one has arrived.
  return hasNeededParts(locale.get()) ? null : loadNeededParts(locale.get()).then(loadAllTexts);
}

const hasNeededParts = (code: LocaleCode) => neededParts.every((part) => hasLanguage(code, part));

const loadNeededParts = (code: LocaleCode) =>
  Promise.all(neededParts.map((part) => loadLanguage(code, part)));

/** Shows the client in a language as soon as its texts are there, unless another was asked for since. */
async function change(code: LocaleCode): Promise<void> {
  wanted = code;
  while (wanted === code) {
    if (hasNeededParts(code)) {
      setDocumentLanguage(code);
      return locale.set(code);
    }
    const loading = withChunkRecovery(() => loadNeededParts(code));
    // Nothing can be shown without texts, so keep trying until the connection is back.
    await loading.catch(() => new Promise((resolve) => setTimeout(resolve, RETRY_MS)));
  }
}
