import { createSessionStore } from '@/lib/state/sessionReset';
import { onHomescreenWidgetDataCleared } from '@/platform/system/nativeWidgets';

/** The pair of images stored last. File names repeat, so `storedAt` tells the versions apart. */
export type LastShots = { id: string; mediumUri: string; largeUri: string; storedAt: number };

export const lastShots = createSessionStore<LastShots | null>(null);

export const useLastShots = lastShots.useValue;

/** Makes the preview wait for fresh images of the widget. */
export function resetLastShots(widgetId: string): void {
  if (lastShots.get()?.id === widgetId) lastShots.set(null);
}

onHomescreenWidgetDataCleared(() => lastShots.set(null));
