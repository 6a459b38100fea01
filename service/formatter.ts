/*
 * Binds one language to the shared word and number functions, so that callers pass just the value.
 * Each date style builds its Intl formatter once and reuses it between calls.
 */
import type { Day } from './figures/period.ts';
import { say, type Language, type Phrase } from './language.ts';
import { amount, money, oneDecimal, percent, signedPercent, whole } from './numbers.ts';

export type Formatter = ReturnType<typeof createFormatter>;

/** Words, numbers and dates in the reader's language. */
export function createFormatter(language: Language) {
  const dates = (options: Intl.DateTimeFormatOptions) => {
    // A date-only string parses as midnight UTC, so printing in UTC keeps the day; west of it,
    // 2026-01-01 would come out as 31 December.
    const format = new Intl.DateTimeFormat(language, { ...options, timeZone: 'UTC' });
    return (day: Day) => format.format(new Date(day));
  };
  return {
    t: (phrase: Phrase) => say(phrase, language),
    money: (value: number) => money(value, language),
    amount: (value: number) => amount(value, language),
    whole: (value: number) => whole(value, language),
    decimal: (value: number) => oneDecimal(value, language),
    percent: (share: number) => percent(share, language),
    change: (share: number) => signedPercent(share, language),
    date: dates({ day: 'numeric', month: 'short' }),
    weekday: dates({ weekday: 'short' }),
    longWeekday: dates({ weekday: 'long' }),
  };
}
