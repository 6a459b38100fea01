/** In this order. */
const STEPS: [RegExp, string][] = [
  [/\{\{widget:\d+\}\}/g, ' '],
  [/!\[[^\]]*\]\([^)]*\)/g, ' '],
  [/\[([^\]]*)\]\([^)]*\)/g, '$1'],
  [/^ {0,3}(?:#{1,6}|>|[-*+]|\d+[.)])\s+/gm, ''],
  // A table's rule.
  [/^[ \t]*\|?(?:[ \t]*:?-{3,}:?[ \t]*\|)+(?:[ \t]*:?-{3,}:?)?[ \t]*$/gm, ' '],
  [/\|/g, ' '],
  [/[*`~]+/g, ''],
  // Underscores at the edge of a word; those inside one stay.
  [/(^|[^\p{L}\p{N}_])_+|_+(?![\p{L}\p{N}_])/gu, '$1'],
  [/\s+/g, ' '],
];

/** Markdown as one line of plain text. */
export function plainPreview(markdown: string | null | undefined): string {
  return STEPS.reduce((text, [from, to]) => text.replace(from, to), markdown ?? '').trim();
}
