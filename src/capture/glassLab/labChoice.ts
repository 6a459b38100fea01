/**
 * Turns a launch value or a link into a scene and tab pair, or null when either name is unknown.
 * These lists feed both the types and the pattern, so a name added here is accepted by the readers
 * as well.
 */
const SCENES = ['light', 'dark', 'split', 'badge'] as const;
const TABS = ['reports', 'chat', 'profile'] as const;

export type LabScene = (typeof SCENES)[number];
export type LabTab = (typeof TABS)[number];
export type LabChoice = { scene: LabScene; tab: LabTab };

export const DEFAULT_CHOICE: LabChoice = { scene: 'light', tab: 'reports' };

/** What the lab plays when no launch value holds it on one scene. */
export const GLASS_LAB_TIMELINE: readonly (LabChoice & { atMs: number })[] = [
  { atMs: 0, ...DEFAULT_CHOICE },
  { atMs: 3000, scene: 'dark', tab: 'reports' },
  { atMs: 6000, scene: 'split', tab: 'chat' },
  { atMs: 9000, scene: 'badge', tab: 'profile' },
  { atMs: 12_000, scene: 'split', tab: 'reports' },
  { atMs: 14_400, scene: 'split', tab: 'chat' },
];

const CHOICE = `(${SCENES.join('|')})/(${TABS.join('|')})`;

/** Reads "dark/chat". */
export function parseLabLaunchValue(text: string | null): LabChoice | null {
  return matchChoice(new RegExp(`^${CHOICE}$`), text);
}

/** Reads a link such as "pelmora://glass-lab/dark/chat". */
export function parseLabUrl(text: string | null): LabChoice | null {
  // Not anchored at the start, so a scheme, host or path may precede glass-lab. The tab must be
  // followed by a slash, query, hash or the end: dark/chat?take=2 matches, dark/chatter doesn't.
  return matchChoice(new RegExp(`glass-lab/${CHOICE}(?:[/?#]|$)`), text);
}

export function parseLabTab(text: string | null | undefined): LabTab | undefined {
  return TABS.find((tab) => tab === text);
}

function matchChoice(pattern: RegExp, text: string | null): LabChoice | null {
  const match = pattern.exec(text ?? '');
  // Looking the captured strings up in the lists narrows them to the union types without a cast.
  const scene = SCENES.find((name) => name === match?.[1]);
  const tab = parseLabTab(match?.[2]);
  return scene && tab ? { scene, tab } : null;
}
