import { isRecord } from '@/lib/isRecord';

export type StoryTone = 'light' | 'dark';

/** What a story page has said about itself. */
export type StoryPageState = {
  ready: boolean;
  /** Null until the page gives a usable count. */
  count: number | null;
  /** Null for a silent page. Its own slide times count only while the sound really plays. */
  sound: { durations: number[] | null } | null;
  tone: StoryTone;
  background: string | null;
};

export const UNLOADED_PAGE: StoryPageState = {
  ready: false,
  count: null,
  sound: null,
  tone: 'dark',
  background: null,
};

export function parseStoryMessage(text: string): Record<string, unknown> | null {
  try {
    const message: unknown = JSON.parse(text);
    return isRecord(message) ? message : null;
  } catch {
    return null;
  }
}

/** The state after a message. The page is downloaded, so each field is checked by itself. */
export function applyStoryMessage(
  page: StoryPageState,
  message: Record<string, unknown>,
): StoryPageState {
  const { type, count, state, tone } = message;
  if (type === 'story-ready') {
    const isCount =
      typeof count === 'number' && Number.isInteger(count) && count >= 1 && count <= 20;
    const sound =
      message.sound === true ? { durations: storySlideDurations(message.durations, count) } : null;
    return { ...page, ready: true, count: isCount ? count : page.count, sound };
  }
  if (type === 'story-sound' && typeof state === 'string' && state !== 'running') {
    return { ...page, sound: page.sound && { durations: null } };
  }
  if (type === 'story-appearance') {
    return {
      ...page,
      tone: tone === 'light' || tone === 'dark' ? tone : page.tone,
      background: 'background' in message ? storyBackground(message.background) : page.background,
    };
  }
  return page;
}

export function storySlideDurations(durations: unknown, count: unknown): number[] | null {
  const isUsable = (ms: unknown) => typeof ms === 'number' && ms >= 1500 && ms <= 120_000;
  return Array.isArray(durations) && durations.length === count && durations.every(isUsable)
    ? durations
    : null;
}

const RGB = /^rgba?\( *\d{1,3} *, *\d{1,3} *, *\d{1,3} *(?:, *([\d.]+) *)?\)$/;

/** The colour if it is opaque: a footer painted in a translucent one would not match the slide. */
export function storyBackground(value: unknown): string | null {
  const match = typeof value === 'string' ? RGB.exec(value) : null;
  return match && Number(match[1] ?? 1) >= 1 ? match[0] : null;
}

export function slideDuration({ sound }: StoryPageState, slide: number, soundOn: boolean): number {
  return (soundOn ? sound?.durations?.[slide] : undefined) ?? (slide === 0 ? 10_000 : 8000);
}

export const nextStoryIndex = (index: number, total: number) =>
  index + 1 < total ? index + 1 : null;

/** What a released drag asks for, when it was not the one that opens the editor. */
export function swipeIntent(dx: number, dy: number, velocityY: number): 1 | -1 | 'close' | null {
  if (Math.abs(dy) > Math.abs(dx)) return dy > 100 || velocityY > 900 ? 'close' : null;
  if (Math.abs(dx) <= 44) return null;
  return dx < 0 ? 1 : -1;
}
