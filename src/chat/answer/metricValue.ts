import type { AnswerMetric } from '@/api/assistant/answer';
import type { LocaleCode } from '@/i18n/locales';
import { NBSP } from '@/i18n/numbers';

/** Thousands, millions, billions, trillions. Hermes on older Android gets `notation: 'compact'` wrong. */
const SHORT_FORMS: Record<LocaleCode, readonly string[]> = {
  en: ['K', 'M', 'B', 'T'],
  ru: ['тыс.', 'млн', 'млрд', 'трлн'],
  kk: ['мың', 'млн', 'млрд', 'трлн'],
  ky: ['миң', 'млн', 'млд', 'трлн'],
  uz: ['ming', 'mln', 'mlrd', 'trln'],
  tr: ['B', 'Mn', 'Mr', 'Tn'],
};

/** Browsers ship no number or date patterns for some languages, and would write them the English way. */
export const intlLocale = (locale: LocaleCode) =>
  locale === 'en' || locale === 'tr' ? locale : 'ru';

// Survives logout: formatters hold no data, and are slow to make on Hermes.
const formats = new Map<string, Intl.NumberFormat>();

export function formatNumber(value: number, locale: LocaleCode, digits: number): string {
  const maximumFractionDigits = Math.min(20, Math.max(0, Math.trunc(digits)));
  const key = `${locale}:${maximumFractionDigits}`;
  const format =
    formats.get(key) ?? new Intl.NumberFormat(intlLocale(locale), { maximumFractionDigits });
  formats.set(key, format);
  return format.format(value);
}

export function metricValue(
  { value, unit, precision = 0 }: Pick<AnswerMetric, 'value' | 'unit' | 'precision'>,
  locale: LocaleCode,
  compact = false,
): string {
  const figure = compact ? shortForm(value, locale) : formatNumber(value, locale, precision);
  return unit ? figure + NBSP + unit : figure;
}

function shortForm(value: number, locale: LocaleCode): string {
  let [scaled, suffix] = [value, ''];
  for (const form of SHORT_FORMS[locale]) {
    // 999.95 would round to "1,000M".
    if (Math.abs(scaled) < 999.95) break;
    [scaled, suffix] = [scaled / 1000, locale === 'en' ? form : NBSP + form];
  }
  return formatNumber(scaled, locale, 1) + suffix;
}
