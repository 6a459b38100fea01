/*
 * Turns block quotes into reviews by changing their tokens in place: the last line is parsed as an
 * attribution, kept as metadata on the opening token and removed from the text. Quotes whose last
 * line doesn't parse stay as they are.
 */
import type { Token } from 'markdown-it';
import { parseAttribution } from '../reading/attribution';

/** Makes reviews of the quotes that end in a line saying who wrote them and how they rated. */
export function markReviews(tokens: Token[]): void {
  // Backwards, because the attribution tokens are removed.
  for (let close = tokens.length - 1; close >= 0; close--) {
    if (tokens[close]?.type === 'blockquote_close') markReview(tokens, close);
  }
}

function markReview(tokens: Token[], close: number): void {
  const closing = tokens[close];
  const [start, inline, end] = tokens.slice(Math.max(0, close - 3), close);
  if (!closing || start?.type !== 'paragraph_open' || end?.type !== 'paragraph_close') return;

  const pieces = inline?.children ?? [];
  const lineBreak = pieces.findLastIndex(
    ({ type }) => type === 'softbreak' || type === 'hardbreak',
  );
  const meta = parseAttribution(plainText(pieces.slice(lineBreak + 1)));
  if (!meta) return;

  // Must come before the splice, which shifts the tokens so that `close` no longer points at the
  // closing one.
  const opening = openingOf(tokens, close);
  if (opening) Object.assign(opening, { type: 'review_open', meta });
  closing.type = 'review_close';
  // If the quote's last paragraph is nothing but the attribution, its three tokens go; otherwise
  // only the line break and what follows it.
  if (lineBreak < 0) tokens.splice(close - 3, 3);
  else if (inline) inline.children = pieces.slice(0, lineBreak);
}

/**
 * An opening token has the same level as its closing one, and everything between them lies deeper.
 */
function openingOf(tokens: Token[], close: number): Token | undefined {
  let open = close - 1;
  while (open > 0 && tokens[open]?.level !== tokens[close]?.level) open -= 1;
  return tokens[open];
}

function plainText(pieces: Token[]): string {
  return pieces
    .filter(({ type }) => type === 'text' || type === 'code_inline')
    .map((piece) => piece.content)
    .join('');
}
