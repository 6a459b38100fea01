/*
 * Teaches the inline parser to read `==text==` as a mark whose content is parsed as markdown in
 * turn.
 */
import type { MarkdownIt, StateInline } from 'markdown-it';

/** Adds marks: passages between double equals signs. */
export function markPlugin(parser: MarkdownIt): void {
  parser.inline.ruler.before('emphasis', 'mark', markRule);
}

export function markRule(state: StateInline, silent: boolean): boolean {
  const { src, pos, posMax } = state;
  const start = pos + 2;
  // The signs in `a == b` and runs of three or more open no mark.
  if (!src.startsWith('==', pos) || src[pos - 1] === '=' || /[= ]/.test(src[start] ?? '')) {
    return false;
  }
  const end = src.indexOf('==', start);
  if (end < 0 || end + 2 > posMax || src.slice(start, end).includes('\n')) return false;
  if (src[end - 1] === ' ' || src[end + 2] === '=') return false;

  // In silent mode the parser only asks for a match, so `pos` moves past it and no tokens are
  // pushed.
  if (!silent) {
    state.push('mark_open', 'mark', 1).markup = '==';
    // Linkify would otherwise read a URL past the closing marker.
    Object.assign(state, { src: src.slice(0, end), pos: start, posMax: end });
    state.md.inline.tokenize(state);
    Object.assign(state, { src, posMax });
    state.push('mark_close', 'mark', -1).markup = '==';
  }
  state.pos = end + 2;
  return true;
}
