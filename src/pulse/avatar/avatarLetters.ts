/** The first two letters or digits of a text, as capitals. */
export function avatarLetters(text: string, locale: string): string {
  const letters = text.replace(/[^\p{L}\p{N}]/gu, '').toLocaleUpperCase(locale);
  return Array.from(letters).slice(0, 2).join('');
}

export const areTwoLetters = (letters: string) => Array.from(letters).length === 2;
