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

/** The language on screen. */
const locale = createStore<LocaleCode>('ru');
/** The one that takes its place once its texts have loaded. */
const wanted = createStore<LocaleCode>('ru');
let chosen = false;
let newestChange = Promise.resolve();
let neededParts: LanguagePart[] = ['first'];

export const getLocale = locale.get;
export const useLocale = locale.useValue;
/** The language that the service is to use: the texts of a new one may still be on their way. */
export const getWantedLocale = wanted.get;
/** Calls `listener` when that changes, for what the service words. */
export const onWantedLocaleChange = wanted.subscribe;

/** Resolves once the wanted language is on screen. */
export const languageShown = () => newestChange;

/** Whether the language is the user's own choice on this device, not the device's. */
export function hasChosenLocale(): boolean {
  return chosen;
}

export function detectLocale(): LocaleCode {
  return pickLocale(deviceLanguageTags());
}

/** Chooses the language for this start: the stored choice, else the device's. It is shown later. Never rejects. */
export async function chooseLocale(): Promise<void> {
  chosen = false;
  const stored = await keyValueStore.get(STORED_CHOICE).catch(() => null);
  // A choice made during the read is newer than the stored one.
  if (!chosen) {
    chosen = isLocale(stored);
    void change(isLocale(stored) ? stored : detectLocale());
  }
}

/** Does the same, and resolves once the language is on screen. */
export const initLocale = () => chooseLocale().then(languageShown);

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

/** Shows the client in a language as soon as its texts are there. */
function change(code: LocaleCode): Promise<void> {
  wanted.set(code);
  newestChange = show(code);
  return newestChange;
}

async function show(code: LocaleCode): Promise<void> {
  while (wanted.get() === code) {
    if (hasNeededParts(code)) {
      setDocumentLanguage(code);
      return locale.set(code);
    }
    const loading = withChunkRecovery(() => loadNeededParts(code));
    // Nothing can be shown without texts, so keep trying until the connection is back.
    await loading.catch(() => new Promise((resolve) => setTimeout(resolve, RETRY_MS)));
  }
  // Another language was asked for since.
  return newestChange;
}
