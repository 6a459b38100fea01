import type { StateInline } from 'markdown-it';

/** Finds "{{spark: …}}" in a line. */
export function sparkRule(state: StateInline, silent: boolean): boolean {
  const opening = /^\{\{\s*spark\s*:/i.exec(state.src.slice(state.pos, state.pos + 24));
  if (!opening) return false;
  const start = state.pos + opening[0].length;
  const end = state.src.indexOf('}}', start);
  if (end < 0 || end + 2 > state.posMax) return false;
  const content = state.src.slice(start, end);
  if (content.includes('\n')) return false;

  if (!silent) state.push('spark', 'span', 0).content = content.trim();
  state.pos = end + 2;
  return true;
}
