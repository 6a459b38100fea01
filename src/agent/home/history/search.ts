import type { Assignment } from '@/api/agent/assignment';

// A row shows some 26 characters.
const SNIPPET_BEFORE = 12;
const SNIPPET_AFTER = 40;

/** Lower case at the same positions: the Turkish "İ" would otherwise become two code units. */
const fold = (text: string) => text.replaceAll('İ', 'i').toLowerCase();

export function assignmentsMatching(assignments: readonly Assignment[], query: string) {
  const needle = fold(query.trim());
  if (!needle) return [];
  return assignments.filter(({ title, short_title, condition }) =>
    fold([title, short_title ?? '', condition].join('\n')).includes(needle),
  );
}

/** The piece of the condition around the first match. */
export function matchSnippet({ condition }: Pick<Assignment, 'condition'>, needle: string) {
  const text = condition.replace(/\s+/g, ' ');
  const place = fold(text).indexOf(fold(needle));
  if (place < 0) return null;
  const start = Math.max(0, place - SNIPPET_BEFORE);
  const end = place + needle.length + SNIPPET_AFTER;
  return (start > 0 ? '…' : '') + text.slice(start, end) + (end < text.length ? '…' : '');
}

/** The text cut at every match: the odd pieces are the matches. */
export function splitAtMatches(text: string, query: string): string[] {
  const needle = fold(query.trim());
  if (!needle) return [text];
  let place = 0;
  const take = (length: number) => text.slice(place, (place += length));
  return fold(text)
    .split(needle)
    .flatMap(({ length }, index) =>
      index === 0 ? [take(length)] : [take(needle.length), take(length)],
    );
}
