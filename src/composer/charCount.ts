/** The code points of the trimmed text, which is how the service measures a request. */
export function charCount(text: string): number {
  return [...text.trim()].length;
}
