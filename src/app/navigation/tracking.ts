import { screen } from '@/analytics/analytics';
import type { RouteName } from '@/lib/routes';
import { onSessionReset } from '@/lib/state/sessionReset';
import type { HomeTab } from '@/ui/screen/homeTabs';

let homeTab: HomeTab = 'reports';
let route: RouteName = 'home';
onSessionReset(() => {
  homeTab = 'reports';
  route = 'home';
});

export function screenNameForRoute(name: RouteName): string {
  return name === 'home' ? `home_${homeTab}` : name;
}

/** Reports the screen on top; the same name twice in a row counts once. */
export function trackRoute(name: RouteName) {
  route = name;
  screen(screenNameForRoute(name));
}

export function trackHomeTab(tab: HomeTab) {
  homeTab = tab;
  if (route === 'home') trackRoute('home');
}
