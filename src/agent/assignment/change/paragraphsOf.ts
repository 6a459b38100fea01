/**
 * Splits text at blank lines and drops empty paragraphs; single line breaks stay.
 */
export function paragraphsOf(text: string): string[] {
  return text
    .split(/\n[ \t]*\n/)
    .map((paragraph) => paragraph.trim())
    .filter(Boolean);
}
