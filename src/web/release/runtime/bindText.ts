import { escapeHtml } from '../../../lib/pages/escapeHtml';

const SHORT_WORD = /(^|\s)([А-яЁёA-Za-zҚқҒғҮүҰұӘәӨөҢңІіҺһЎўʻ']{1,2})\s/g;

/** A text as HTML in which no short word ends a line and no dash begins one. */
export function bindText(text: string): string {
  return escapeHtml(text).replace(SHORT_WORD, '$1$2\u00A0').replaceAll(' —', '\u00A0—');
}
