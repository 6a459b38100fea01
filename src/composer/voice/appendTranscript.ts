/**
 * Joins the trimmed field text and the transcript with one space; an empty side adds none.
 */
export function appendTranscript(text: string, transcript: string): string {
  return [text.trim(), transcript].filter(Boolean).join(' ');
}
