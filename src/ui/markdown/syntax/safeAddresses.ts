import type { MarkdownIt, Token } from 'markdown-it';

/** Whether a link in a text that we did not write ourselves may be opened. */
function isOpenable(address: string): boolean {
  return /^(https?|mailto|tel):/i.test(address);
}

/**
 * Keeps the words of links that must not be opened and of pictures, and drops their addresses: loading a
 * picture would tell its server who reads the answer, and with it whatever the address was made to carry.
 */
export function safeAddressesPlugin(parser: MarkdownIt): void {
  // Every address is let through here, or the parser would show the link's source in place of its words.
  parser.validateLink = () => true;
  parser.core.ruler.after('linkify', 'safe_addresses', ({ tokens }) => {
    for (const token of tokens) {
      if (token.children) token.children = withSafeAddresses(token.children);
    }
  });
}

function withSafeAddresses(pieces: Token[]): Token[] {
  let dropped = false;
  return pieces.flatMap((piece) => {
    if (piece.type === 'image') return withSafeAddresses(piece.children ?? []);
    if (piece.type === 'link_open') dropped = !isOpenable(String(piece.attrGet('href')));
    const isLink = piece.type === 'link_open' || piece.type === 'link_close';
    return isLink && dropped ? [] : [piece];
  });
}
