const MARK = /==([^=\n]+)==/g;

export type MarkSegment = { text: string; mark: boolean };

export function stripMarks(text: string): string {
  return text.replace(MARK, '$1');
}

/** Splits a text into plain segments and those between double equals signs. */
export function splitMarks(text: string): MarkSegment[] {
  return text
    .split(MARK)
    .map((piece, index) => ({ text: piece, mark: index % 2 === 1 }))
    .filter((segment) => segment.text !== '');
}
