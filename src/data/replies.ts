/** The records of a list inside a reply; anything else in its place counts as no records. */
export function recordsOf<T extends object>(list: readonly T[] | null | undefined): T[] {
  return Array.isArray(list)
    ? list.filter((item) => typeof item === 'object' && item !== null)
    : [];
}

/** Like `recordsOf`, for the list that a load is about: showing a broken one as empty would mislead. */
export function requireRecords<T extends object>(list: readonly T[] | null | undefined): T[] {
  if (!Array.isArray(list)) throw new Error('The reply is not a list');
  return recordsOf(list);
}

export function textsOf(list: unknown): string[] {
  return Array.isArray(list) ? list.filter((item) => typeof item === 'string') : [];
}

/** The trimmed text, or null when nothing is left or it is no text. */
export function cleanLabel(text: unknown): string | null {
  return (typeof text === 'string' && text.trim()) || null;
}

export function numberOrNull(value: unknown): number | null {
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}
