import { createSessionStore } from '@/lib/state/sessionReset';
import { tabStorage } from '@/platform/storage/tabStorage';
import { onRecovery } from '@/platform/version/chunkRecovery';
import { HOME_TABS, type HomeTab } from '@/ui/screen/homeTabs';
import { trackHomeTab } from '../navigation/tracking';

/** The tab whose code needed a reload of the page. */
const PRESSED = 'pelmora.pressedTab';

const shown = createSessionStore<HomeTab>('reports');

const pressed = HOME_TABS.find(({ key }) => key === tabStorage.get(PRESSED));
if (pressed) shown.set(pressed.key);
tabStorage.set(PRESSED, null);
onRecovery(() => tabStorage.set(PRESSED, shown.get()));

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
