/** Whether a name contains the search text, ignoring case and surrounding whitespace. */
export function matchesSearch(name: string, typed: string): boolean {
  return searched(name).includes(searched(typed.trim()));
}

/** Turkish has a dotted and a dotless "i", so plain lower-casing would not match them. */
export function searched(text: string): string {
  return text.toLowerCase().replaceAll('\u0307', '').replaceAll('ı', 'i');
}
