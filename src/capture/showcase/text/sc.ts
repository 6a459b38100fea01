import { SHOWCASE_DICT, type ShowcaseText } from './dictionary';
import { money } from './figures';
import { showcaseLang } from './language';

const COLUMNS = { kk: 0, uz: 1, en: 2 } as const;

/** A Russian text of the scenes in the film's language. A text without translations is a type error. */
export function sc(text: ShowcaseText): string {
  const lang = showcaseLang();
  if (lang === 'ru') return text;
  return SHOWCASE_DICT[text][COLUMNS[lang]].replace(
    /\{\$(\d+(?:\.(\d+))?)\}/g,
    (_, amount: string, decimals = '') => money(Number(amount), decimals.length),
  );
}
