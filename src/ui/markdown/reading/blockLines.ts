/** The non-empty lines of a fenced block. */
export function blockLines(content: string): string[] {
  return content.split('\n').filter((line) => line.trim() !== '');
}

/** The fields of a line; like a table row it may also begin and end with a bar. */
export function lineFields(line: string): string[] {
  return line
    .trim()
    .replace(/^\||\|$/g, '')
    .split('|')
    .map((field) => field.trim());
}
