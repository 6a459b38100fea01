import type { LocaleCode } from '@/i18n/locales';
import { fonts } from '../tokens/fonts';

const DISPLAY_FAMILIES: readonly unknown[] = [fonts.display, fonts.displayMedium];
/** The extra letters of Kazakh and Kyrgyz, and the turned comma of Uzbek. */
const MISSING = /[әғқңөүұһʻ]/i;

export function isDisplayFont(family: unknown): boolean {
  return DISPLAY_FAMILIES.includes(family);
}

/**
 * Whether the display font lacks glyphs for this text: it has none of the extra Kazakh and Kyrgyz letters. In these
 * two languages no heading uses it, so that all headings match.
 */
export function lacksLetters(text: string, locale: LocaleCode): boolean {
  return locale === 'kk' || locale === 'ky' || MISSING.test(text);
}
