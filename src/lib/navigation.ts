import type { RouteName, RouteParams } from './routes';
import { createStore } from './store';

type Open = <Name extends RouteName>(name: Name, params: RouteParams[Name]) => void;

let navigator: Open | null = null;

/** The screen on top. Scenes of the home screen rest while another one covers them. */
export const topRoute = createStore<RouteName>('home');

export function useHomeOnTop(): boolean {
  return topRoute.useSelector((name) => name === 'home');
}

/** Opens a screen over the home screen; false while nobody is signed in and there is none. */
export function openRoute<Name extends RouteName>(
  name: Name,
  ...[params]: undefined extends RouteParams[Name] ? [RouteParams[Name]?] : [RouteParams[Name]]
): boolean {
  navigator?.(name, params as RouteParams[Name]);
  return navigator !== null;
}

/** Whoever holds the screens takes the requests, until the returned function is called. */
export function provideNavigator(open: Open): () => void {
  navigator = open;
  return () => {
    if (navigator === open) navigator = null;
    topRoute.set('home');
  };
}

let held: (() => void) | null = null;

/** Keeps the newest request for screens that are still being fetched; `onAsked` is told of each. */
export function holdRoutes(onAsked: () => void): () => void {
  return provideNavigator((name, params) => {
    held = () => navigator?.(name, params);
    onAsked();
  });
}

export function openHeldRoute() {
  held?.();
  held = null;
}
