import data from './ids.json';

/** Inside the client an icon is its catalogue number: the position in this list, or -1 for none. */
export const AGENT_ICON_IDS: readonly string[] = data.ids;
export const ICON_COUNT = AGENT_ICON_IDS.length;
export const DEFAULT_LOOK_ICON = 'bar_chart';

/** How far a lopsided picture is moved to look centred, as fractions of its size. */
export const AGENT_ICON_SHIFT: Partial<Record<number, readonly number[]>> = data.shifts;

// Survives logout: catalogue data.
const AGENT_ICON_LEGACY = new Map(Object.entries(data.legacy));
// Survives logout: catalogue data.
const NUMBERS = new Map(AGENT_ICON_IDS.map((id, n) => [id, n]));
const PREFIX = '3d:';

export function iconNumber(id: string): number {
  return NUMBERS.get(id) ?? -1;
}

/** The form in which an icon is stored and sent. */
export function iconValue(n: number): string {
  return PREFIX + (AGENT_ICON_IDS[n] ?? DEFAULT_LOOK_ICON);
}

/** The catalogue number of a stored value, which may also be the name of a line glyph; -1 for anything else. */
export function resolveIcon(value: unknown): number {
  if (typeof value !== 'string') return -1;
  return iconNumber(
    value.startsWith(PREFIX) ? value.slice(PREFIX.length) : (AGENT_ICON_LEGACY.get(value) ?? ''),
  );
}

export function isAssignmentIcon(value: unknown): value is string {
  return resolveIcon(value) >= 0;
}

/** Like `resolveIcon`, but always something to show. */
export function avatarIconNumber(value: unknown): number {
  const n = resolveIcon(value);
  return n >= 0 ? n : iconNumber(DEFAULT_LOOK_ICON);
}
