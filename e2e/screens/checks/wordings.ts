import { loadClientModules } from '../../../scripts/clientModules.ts';
import type { Language } from '../../../service/language.ts';
import type { TextKey } from '../../../src/i18n/dictionary.ts';
import type { Entry } from '../../../src/i18n/table.ts';

export type { TextKey };

const { DICT } = await loadClientModules<{ DICT: Record<TextKey, Entry> }>('i18n/dictionary');

const PARAMETER = /\{\w+\}/g;

/** A key's text, or its plural forms. */
const formsOf = (key: TextKey, language: Language) => [DICT[key][language]].flat();

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Matches a key's whole text, in any plural form and with anything in place of its parameters. */
export function wordingPattern(key: TextKey, language: Language): RegExp {
  const forms = formsOf(key, language).map((form) =>
    form.split(PARAMETER).map(escaped).join('.*').replace(/\s+/g, '\\s+'),
  );
  return new RegExp(`^(?:${forms.join('|')})$`);
}

export function wording(
  key: TextKey,
  language: Language,
  params: Record<string, string | number> = {},
) {
  const [text = ''] = formsOf(key, language);
  return text.replace(PARAMETER, (name) => String(params[name.slice(1, -1)] ?? name));
}

export const isTextKey = (text: string) => Object.hasOwn(DICT, text);

/** Every text of a language, with "#" for each parameter and number. */
export function allWordings(language: Language): Set<string> {
  const keys = Object.keys(DICT) as TextKey[];
  return new Set(keys.flatMap((key) => formsOf(key, language).map(withoutCounts)));
}

export const withoutCounts = (text: string) => text.replace(/\{\w+\}|\d+/g, '#').trim();
