import { showcaseLang } from './language';

const NBSP = '\u00A0';

/** Amounts in the scripts are dollars; Kazakh and Uzbek films show them converted. */
const LOCAL_MONEY = {
  kk: { rate: 500, sign: '₸', millions: 'млн ₸' },
  uz: { rate: 12_500, sign: 'so‘m', millions: 'mln so‘m' },
};

/** Keeps a short label or an amount on one line. */
export function nb(text: string): string {
  return text.replaceAll(' ', NBSP);
}

export function num(value: number): string {
  return grouped(String(Math.round(value)));
}

export function money(usd: number, decimals = 0): string {
  const lang = showcaseLang();
  if (lang === 'kk' || lang === 'uz') {
    const { rate, sign } = LOCAL_MONEY[lang];
    return num(toFourDigits(usd * rate)) + NBSP + sign;
  }
  const [whole = '', fraction] = usd.toFixed(decimals).split('.');
  const amount = grouped(whole) + (fraction ? (lang === 'en' ? '.' : ',') + fraction : '');
  return lang === 'en' ? `$${amount}` : `${amount}${NBSP}$`;
}

/** A short amount that counts up as `progress` goes from 0 to 1. */
export function moneyThousands(thousandsUsd: number, progress: number): string {
  const lang = showcaseLang();
  if (lang === 'en') return `$${(thousandsUsd * progress).toFixed(1)}K`;
  if (lang === 'ru') return `${withDecimalComma(thousandsUsd * progress)} тыс. $`;
  const { rate, millions } = LOCAL_MONEY[lang];
  const full = (thousandsUsd * rate) / 1000;
  // The form follows the full amount, so that it doesn't change in the middle of a count-up.
  const amount = full >= 100 ? Math.round(full * progress) : withDecimalComma(full * progress);
  return amount + NBSP + millions;
}

export function pct(value: number | string): string {
  return ['uz', 'en'].includes(showcaseLang()) ? `${value}%` : `${value} %`;
}

export function hour(ofDay: number): string {
  return String(showcaseLang() === 'en' && ofDay > 12 ? ofDay - 12 : ofDay);
}

function grouped(digits: string): string {
  return digits.replace(/\B(?=(\d{3})+$)/g, showcaseLang() === 'en' ? ',' : NBSP);
}

function withDecimalComma(value: number): string {
  return value.toFixed(1).replace('.', ',');
}

/** Rounds to four significant digits: a converted amount must not look exact. */
function toFourDigits(amount: number): number {
  if (amount === 0) return 0;
  const step = 10 ** (Math.floor(Math.log10(Math.abs(amount))) - 3);
  return Math.round(amount / step) * step;
}
