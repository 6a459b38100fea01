import type { MarkdownIt, Token } from 'markdown-it';

/** Whether a link in a text that we did not write ourselves may be opened. */
function isOpenable(address: string): boolean {
  return /^(https?|mailto|tel):/i.test(address);
}

/**
 * Keeps the text of unsafe links and of images but drops their URLs: loading an image would tell its server who
 * reads the answer, and leak whatever the URL carries.
 */
export function safeAddressesPlugin(parser: MarkdownIt): void {
  // Accept every URL here, or the parser would show the link's source instead of its text.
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
