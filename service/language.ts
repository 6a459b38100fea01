/** The languages of the client, in the order in which a phrase gives its texts. */
export const LANGUAGES = ['ru', 'kk', 'ky', 'uz', 'en', 'tr'] as const;

export type Language = (typeof LANGUAGES)[number];

/** One text in every language, in the order of LANGUAGES; long sample texts give only Russian and English. */
export type Phrase =
  | `${string} | ${string}`
  | `${string} | ${string} | ${string} | ${string} | ${string} | ${string}`;

/** Who gets the English one of a pair of texts. */
export const readsEnglish = (language: Language) => language === 'en' || language === 'tr';

export function say(phrase: Phrase, language: Language): string {
  const texts = phrase.split(' | ');
  const place = texts.length === 2 ? Number(readsEnglish(language)) : LANGUAGES.indexOf(language);
  const text = texts[place];
  if (text === undefined) throw new Error(`No ${language} text in "${phrase}"`);
  return text;
}

/** The language that a request asks for; English for callers that name none of ours. */
export function askedLanguage(header: string | undefined): Language {
  const asked = header?.slice(0, 2).toLowerCase();
  return LANGUAGES.find((language) => language === asked) ?? 'en';
}
