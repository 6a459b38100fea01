export const LANGUAGES = ['ru', 'kk', 'ky', 'uz', 'en', 'tr'] as const;

export type Language = (typeof LANGUAGES)[number];

/** A value keyed by language. Long sample texts may give only Russian and English. */
export type Localized<T> = Record<'ru' | 'en', T> & Partial<Record<Language, T>>;

export type Phrase = Localized<string>;

/** Where a language is missing, Turkish falls back to English and the others to Russian. */
export function say<T>(texts: Localized<T>, language: Language): T {
  return texts[language] ?? texts[language === 'tr' ? 'en' : 'ru'];
}

/** The language that a request asks for; English for callers that name none of ours. */
export function requestLanguage(header: string | undefined): Language {
  const asked = header?.slice(0, 2).toLowerCase();
  return LANGUAGES.find((language) => language === asked) ?? 'en';
}

/** A value in every language, each made when it is first read: most runs use only one. */
export function inEveryLanguage<T>(make: (language: Language) => T): Record<Language, T> {
  const values = {} as Record<Language, T>;
  for (const language of LANGUAGES) {
    let made: T | undefined;
    const get = () => (made ??= make(language));
    Object.defineProperty(values, language, { enumerable: true, get });
  }
  return values;
}

/** Puts values into the `{name}` gaps of a text. */
export function fill(template: string, values: Partial<Record<string, string>>): string {
  return template.replace(/\{(\w+)\}/g, (_, name: string) => values[name] ?? '');
}
