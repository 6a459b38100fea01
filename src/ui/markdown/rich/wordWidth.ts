/** Estimates the width a card label needs so that no word breaks. */
export function longestWordWidth(label: string): number {
  const letters = label.split(/\s/).reduce((most, word) => Math.max(most, word.length), 0);
  return 9 * letters;
}
