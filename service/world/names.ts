import { say, type Language, type Phrase } from '../language.ts';

/** A name that somebody typed, or one of the sample's, which reads well in every language. */
export type Name = string | Phrase;

export function inLanguage(name: Name, language: Language): string {
  return typeof name === 'string' ? name : say(name, language);
}
