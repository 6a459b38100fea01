import { Platform } from 'react-native';
import { track } from '@/analytics/analytics';
import { createStore } from '@/lib/state/store';

/** The open card sheets that scale down the app behind them, iOS-style. On other platforms none registers. */
const openCards = new Map<string, string>();
export const openCardCount = createStore(0);
/** The open card's progress, from 0 to 1. */
export const cardProgress = createStore(0);

export const CARD_HEAL_DELAY_MS = 900;
/** A card that opened so shortly before a change of screen belongs to the new one. */
export const CARD_HEAL_RECENT_OPEN_MS = 2000;
const COVERING_SINCE = 26;

let lastOpening: number | null = null;
let healing: ReturnType<typeof setTimeout> | undefined;

export function cardBackdropFor(osVersion: string): 'cover' | 'scale' {
  return Number.parseInt(osVersion, 10) >= COVERING_SINCE ? 'cover' : 'scale';
}

const backdrop = Platform.OS === 'ios' ? cardBackdropFor(String(Platform.Version)) : null;

export function scalesAppBehindCard(card: boolean, scaleApp: boolean): boolean {
  return card && scaleApp && backdrop === 'scale';
}

export function coversAppBehindCard(card: boolean, scaleApp: boolean): boolean {
  return card && scaleApp && backdrop === 'cover';
}

export function setCardOpen(card: string, open: boolean, name = 'unnamed') {
  if (openCards.has(card) === open) return;
  if (open) {
    openCards.set(card, name);
    lastOpening = Date.now();
  } else {
    openCards.delete(card);
  }
  openCardCount.set(openCards.size);
  if (openCards.size === 0) cardProgress.set(0);
}

/** Drops cards that still scale the app though none is visible; null when there are none. */
export function healStuckCards(): { names: string[]; progress: number } | null {
  const progress = cardProgress.get();
  if (openCards.size === 0 || progress <= 0.5) return null;
  const names = [...openCards.values()];
  openCards.clear();
  openCardCount.set(0);
  cardProgress.set(0);
  return { names, progress };
}

/** Call on every route change: checks shortly afterwards for a stuck card. */
export function scheduleCardStackHeal() {
  const changedAt = Date.now();
  clearTimeout(healing);
  healing = setTimeout(() => {
    if (lastOpening !== null && lastOpening >= changedAt - CARD_HEAL_RECENT_OPEN_MS) return;
    const healed = healStuckCards();
    if (!healed) return;
    track('card_stack_healed', {
      sheets: healed.names.join(',').slice(0, 80),
      count: healed.names.length,
      opened_ago_ms: lastOpening === null ? -1 : Date.now() - lastOpening,
    });
  }, CARD_HEAL_DELAY_MS);
}
