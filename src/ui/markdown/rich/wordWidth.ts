/** About the room that a label in the type of our cards needs to break only between its words. */
export function longestWordWidth(label: string): number {
  const letters = label.split(/\s/).reduce((most, word) => Math.max(most, word.length), 0);
  return 9 * letters;
}
