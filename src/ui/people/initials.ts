/** The first letters of the first two words of a name, or a dot where there is no name. */
export function initialsOf(name: string): string {
  const letters = name
    .trim()
    .split(/\s+/)
    .map((word) => Array.from(word)[0] ?? '');
  return letters.slice(0, 2).join('').toUpperCase() || '·';
}
