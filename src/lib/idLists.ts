/** Whether two selections hold the same ids, in any order. */
export function sameIds(one: readonly string[], other: readonly string[]): boolean {
  return one.length === other.length && one.every((id) => other.includes(id));
}

export function toggleId(ids: readonly string[], id: string): string[] {
  return toggleIds(ids, [id], !ids.includes(id));
}

/** The list with a whole group added (without duplicates) or removed. */
export function toggleIds(ids: readonly string[], group: readonly string[], on: boolean): string[] {
  if (!on) return ids.filter((id) => !group.includes(id));
  return [...ids, ...group.filter((id) => !ids.includes(id))];
}

/** `newest` with what was added and removed between `before` and `after`: whatever else has changed in it stays. */
export function mergeIds(
  newest: readonly string[],
  before: readonly string[],
  after: readonly string[],
): string[] {
  const removed = before.filter((id) => !after.includes(id));
  const added = after.filter((id) => !before.includes(id));
  return toggleIds(toggleIds(newest, removed, false), added, true);
}

/** The same for a list that may not become empty. Where a colleague has removed all that was to stay, it stays. */
export function mergeRequiredIds(
  newest: readonly string[],
  before: readonly string[],
  after: readonly string[],
): string[] {
  const merged = mergeIds(newest, before, after);
  return merged.length > 0 ? merged : [...after];
}
