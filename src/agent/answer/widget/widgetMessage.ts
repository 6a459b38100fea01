/*
 * Turns a string posted by a widget's page into a height, a haptic or null, checking field types
 * because the page may post anything.
 */
import { isRecord } from '@/lib/isRecord';

/** A page is not trusted with more of the screen than a dashboard's card. */
const MAX_HEIGHT = 10_000;

export type WidgetMessage =
  | { type: 'height'; h: number; bleed: boolean }
  | { type: 'haptic'; kind: string };

export function parseWidgetMessage(text: string): WidgetMessage | null {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    return null;
  }
  if (!isRecord(message)) return null;
  const { type, h, bleed, source, kind } = message;
  if (type === 'agent-widget-height' && typeof h === 'number' && Number.isFinite(h) && h > 0) {
    // A height of 25000 is cut to 10000.
    return { type: 'height', h: Math.min(h, MAX_HEIGHT), bleed: bleed === true };
  }
  // A haptic whose kind is not a string becomes 'selection'.
  return source === 'kit-haptic'
    ? { type: 'haptic', kind: typeof kind === 'string' ? kind : 'selection' }
    : null;
}
