import { createSessionStore } from '@/lib/state/sessionReset';
import type { HomeTab } from '@/ui/screen/homeTabs';
import { trackHomeTab } from '../navigation/tracking';

const shown = createSessionStore<HomeTab>('reports');

export const useHomeTab = shown.useValue;

/** Call when the home screen unmounts: the next one starts with the dashboards. */
export function resetHomeTab() {
  shown.set('reports');
}

/** Features never switch tabs themselves: they post an intent, and the home screen calls this. */
export function showHomeTab(tab: HomeTab) {
  shown.set(tab);
  trackHomeTab(tab);
}
