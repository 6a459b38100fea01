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
