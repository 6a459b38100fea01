import type { PeriodKind } from '@/api/dashboards/period';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { createStore } from '@/lib/state/store';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { onHomescreenWidgetDataCleared } from '@/platform/system/nativeWidgets';
import { getMe } from '@/session/me';
import type { RangePresetId } from './rangeChoice';

/** A widget on the phone's home screen. */
export type HomescreenPin = {
  widgetId: string;
  dashId: string;
  /** The dashboard's name and the widget's. */
  title: string;
  period: PeriodKind;
  /** The first and the last day of a custom period, as ISO dates. */
  dateStart?: string;
  dateEnd?: string;
  /** Takes precedence over the dates, which are recomputed from it every day. */
  preset?: RangePresetId;
};

/** The phase of pinning: asking the service, waiting for it, fetching the images, or failed. */
export type HomePinPhase = 'checking' | 'processing' | 'capturing' | 'error';

type Edit = (pins: HomescreenPin[]) => HomescreenPin[];

/** Kept through a sign-out, for the same user only. */
const PINS = 'pelmora.homescreen.pinned';
const OWNER = 'pelmora.homescreen.pinned.owner';

const pins = createStore<HomescreenPin[]>([]);
const loads = createLatestRequest();
let loadStarted = false;
/** Edits made before the stored list has loaded; null afterwards. */
let earlyEdits: Edit[] | null = [];

export const usePinnedWidgets = pins.useValue;
export const getPinnedWidgets = pins.get;
export const isPinned = (widgetId: string) => pins.get().some((pin) => pin.widgetId === widgetId);

/** Brings back what the signed-in user had pinned. */
export async function loadPinnedWidgets(): Promise<void> {
  const { userId } = getMe();
  if (loadStarted || !userId) return;
  loadStarted = true;
  const isWanted = loads.begin();
  const stored = await readStored(userId);
  if (!isWanted()) return;
  const edits = earlyEdits ?? [];
  earlyEdits = null;
  pins.set(edits.reduce((list, edit) => edit(list), stored));
  if (edits.length > 0) save();
}

/** Pins a widget or takes its pin away; true when it is pinned now. */
export function togglePinned(pin: HomescreenPin): boolean {
  const pinned = !isPinned(pin.widgetId);
  change((list) => {
    const others = list.filter(({ widgetId }) => widgetId !== pin.widgetId);
    return pinned ? [...others, pin] : others;
  });
  return pinned;
}

/** Pins a widget once the service has its home-screen form; true when it is pinned now. */
export function pinWhenAdapted(pin: HomescreenPin, adaptationStatus: string): boolean {
  if (adaptationStatus !== 'ready') return false;
  return isPinned(pin.widgetId) || togglePinned(pin);
}

export function unpinByDashboard(dashboardId: string): void {
  change((list) => {
    const others = list.filter(({ dashId }) => dashId !== dashboardId);
    return others.length < list.length ? others : list;
  });
}

onHomescreenWidgetDataCleared(() => {
  loads.drop(); // a list still being read belongs to whoever just signed out
  loadStarted = false;
  earlyEdits = [];
  pins.set([]);
});

function change(edit: Edit) {
  const before = pins.get();
  pins.set(edit(before));
  // Writing now would drop the stored pins that aren't loaded yet.
  if (earlyEdits) earlyEdits.push(edit);
  else if (pins.get() !== before) save();
}

function save() {
  const { userId } = getMe();
  if (userId) keyValueStore.set(OWNER, userId).catch(() => {});
  keyValueStore.set(PINS, JSON.stringify(pins.get())).catch(() => {});
}

async function readStored(userId: string): Promise<HomescreenPin[]> {
  try {
    const [stored, owner] = await Promise.all([keyValueStore.get(PINS), keyValueStore.get(OWNER)]);
    if (owner !== null && owner !== userId) {
      await Promise.all([keyValueStore.remove(PINS), keyValueStore.remove(OWNER)]);
      return [];
    }
    // Only a list needs an owner: the user's id would outlive their sign-out for nothing.
    if (owner === null && stored !== null) keyValueStore.set(OWNER, userId).catch(() => {});
    const list: (Omit<HomescreenPin, 'period'> & Partial<HomescreenPin>)[] = JSON.parse(
      stored ?? '[]',
    );
    // Pins of older clients have no period.
    return list.map((pin) => ({ ...pin, period: pin.period ?? 'day' }));
  } catch {
    return [];
  }
}
