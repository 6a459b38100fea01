import { DICT } from './dictionary';
import type { Entry } from './table';
import type { Wordings } from './messages.types';

export const wordingOf: Wordings['wordingOf'] = (key, locale) => {
  const entry: Entry = DICT[key];
  return entry[locale];
};

export const loadLanguage: Wordings['loadLanguage'] = () => null;
