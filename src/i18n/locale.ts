import { createStore } from '../lib/store';
import { deviceLanguageTags } from '../platform/deviceLocale';
import { keyValueStore } from '../platform/keyValueStore';
import { isLocale, pickLocale, type LocaleCode } from './locales';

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
  locale.set(isLocale(stored) ? stored : detectLocale());
}

export function setLocale(code: LocaleCode): void {
  chosen = true;
  locale.set(code);
  keyValueStore.set(STORED_CHOICE, code).catch(() => {});
}
