import { DEFAULT_LOOK_ICON, iconNumber, iconValue, resolveIcon } from './catalogue/agentIcons';
import { isIconColor, SCHEDULE_AVATAR_COLORS } from './color/palette';
import { keywordIcon } from './keywordIcon';
import { letterIdeas } from './letters';

/** As the server has it: any field may be missing or invalid. */
export type StoredLook = { icon?: string | null; letters?: string | null; color?: string | null };

/** Ready to render. Letters, when there are any, show in place of the icon. */
export type TileLook = { icon: number; letters: string | null; color: string };

/** The editor's working copy: it keeps the icon and the letters while the user switches between them. */
export type LookDraft = { kind: 'icon' | 'letters'; icon: number; letters: string; color: string };

export type LookBody = { icon: string; letters: string | null; color: string };

/** The look of a name for which nobody has chosen one. */
export function defaultLook(name: string): TileLook {
  const icon = keywordIcon(name);
  const color = nameColor(name);
  if (icon >= 0) return { icon, letters: null, color };
  return { icon: iconNumber(DEFAULT_LOOK_ICON), letters: letterIdeas(name)[0] ?? null, color };
}

// Survives logout: a name's default look is the same for everybody.
const defaults = new Map<string, TileLook>();

/** The stored look, with the name's default look in place of what is missing or invalid. */
export function tileLook(dashboard: StoredLook & { name: string }): TileLook {
  const icon = resolveIcon(dashboard.icon);
  const letters = (typeof dashboard.letters === 'string' && dashboard.letters.trim()) || null;
  const color = isIconColor(dashboard.color) ? dashboard.color : null;
  if (icon >= 0 && color) return { icon, letters, color };

  const fallback = defaults.get(dashboard.name) ?? defaultLook(dashboard.name);
  defaults.set(dashboard.name, fallback);
  return {
    icon: icon >= 0 ? icon : fallback.icon,
    letters: icon >= 0 ? letters : (letters ?? fallback.letters),
    color: color ?? fallback.color,
  };
}

export function lookDraft({ icon, letters, color }: TileLook): LookDraft {
  return { kind: letters ? 'letters' : 'icon', icon, letters: letters ?? '', color };
}

export function lookBody({ kind, icon, letters, color }: LookDraft): LookBody {
  return { icon: iconValue(icon), letters: (kind === 'letters' && letters) || null, color };
}

/** Any palette colour but the last, neutral. The hash runs over UTF-16 units, as in the other clients. */
function nameColor(name: string): string {
  let hash = 0;
  for (let at = 0; at < name.length; at += 1) hash = (hash * 31 + name.charCodeAt(at)) % 997;
  return SCHEDULE_AVATAR_COLORS[hash % 6] ?? 'blue';
}
