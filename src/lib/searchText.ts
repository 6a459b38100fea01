/** Whether a name holds what somebody typed to find it. Letter case and blanks around the text don't matter. */
export function matchesSearch(name: string, typed: string): boolean {
  return searched(name).includes(searched(typed.trim()));
}

/** Turkish has an "i" with and one without a dot, whose small and capital letters no single rule turns into another. */
function searched(text: string): string {
  return text.toLowerCase().replaceAll('\u0307', '').replaceAll('ı', 'i');
}
