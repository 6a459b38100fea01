import { WORDMARK_RATIO } from '@/ui/icons/Wordmark';

export const LOCKUP_GAP = 12;

/** How much of the wordmark's height its capitals take, and of the symbol's side the letter inside it. */
const WORDMARK_CAP_RATIO = 88 / 93;
const SYMBOL_LETTER_RATIO = 275 / 503;

const SMALLEST_SYMBOL = 32;
export const USUAL_SYMBOL = 40;

/** The largest symbol and wordmark that fit, with letters of one height. */
export function lockupSizes(availableWidth: number, maxSymbol = USUAL_SYMBOL) {
  const wordmarkShare = SYMBOL_LETTER_RATIO / WORDMARK_CAP_RATIO;
  const fitting = Math.floor((availableWidth - LOCKUP_GAP) / (1 + wordmarkShare * WORDMARK_RATIO));
  const symbol = Math.max(SMALLEST_SYMBOL, Math.min(maxSymbol, fitting));
  return { symbol, wordmarkHeight: symbol * wordmarkShare };
}
