export type LocaleCode = 'ru' | 'kk' | 'ky' | 'uz' | 'en' | 'tr';

/** The interface languages in the order in which they are offered, each under its own name. */
export const LOCALES: readonly { code: LocaleCode; native: string }[] = [
  { code: 'ru', native: 'Русский' },
  { code: 'kk', native: 'Қазақша' },
  { code: 'ky', native: 'Кыргызча' },
  { code: 'uz', native: 'Oʻzbekcha' },
  { code: 'en', native: 'English' },
  { code: 'tr', native: 'Türkçe' },
];

export const DETECTABLE_LOCALES: readonly LocaleCode[] = LOCALES.map(({ code }) => code);

export function isLocale(value: unknown): value is LocaleCode {
  return DETECTABLE_LOCALES.includes(value as LocaleCode);
}

/** The first of the device's languages that the client speaks, else English. */
export function pickLocale(tags: readonly unknown[]): LocaleCode {
  const languages = tags.map((tag) =>
    typeof tag === 'string' ? tag.toLowerCase().split(/[-_]/)[0] : '',
  );
  return languages.find(isLocale) ?? 'en';
}
