import type { LocaleCode } from '@/i18n/locales';
import names from './names.json';

// Names and tags weigh ten times as much as the ids. Only pickers import them; tiles and avatars must not.

/** Names exist in Russian and English; the other languages get the English one. */
export function iconName(n: number, locale: LocaleCode): string {
  const name = (locale === 'ru' && names.ru[n]) || (names.en[n] ?? '');
  return name.charAt(0).toLocaleUpperCase(locale) + name.slice(1);
}
