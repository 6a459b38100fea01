import { createStore } from '../lib/store';
import { deviceLanguageTags } from '../platform/system/deviceLocale';
import { keyValueStore } from '../platform/storage/keyValueStore';
import { isLocale, pickLocale, type LocaleCode } from './locales';
import { loadLanguage } from './messages';

const STORED_CHOICE = 'pelmora.locale';

const locale = createStore<LocaleCode>('ru');
let chosen = false;

export const getLocale = locale.get;
export const useLocale = locale.useValue;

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
  // A choice made while the storage was being read is newer than what it holds.
  if (chosen) return;
  chosen = isLocale(stored);
  await change(isLocale(stored) ? stored : detectLocale());
}

/** Makes a language the user's own choice; it shows once its texts are there, which the promise tells. */
export async function setLocale(code: LocaleCode): Promise<void> {
  chosen = true;
  keyValueStore.set(STORED_CHOICE, code).catch(() => {});
  await change(code);
}

let wanted: LocaleCode | null = null;

/** Shows the client in a language as soon as its texts are there; a later wish overtakes this one. */
function change(code: LocaleCode): Promise<void> | void {
  wanted = code;
  const loading = loadLanguage(code);
  if (!loading) return locale.set(code);
  return loading.then(() => {
    if (wanted === code) locale.set(code);
  });
}
