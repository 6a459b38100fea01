import { getLocale } from './locale';

/** With its first letter in upper case by the language's rules: Turkish makes "İ" of "i". */
export function capitalized(text: string): string {
  return text.charAt(0).toLocaleUpperCase(getLocale()) + text.slice(1);
}
