import type { PushedRouteName, RouteArgs, RouteName, RouteParams } from './routes';
import { createStore } from './state/store';

export type RouteRequest = {
  action: 'open' | 'push' | 'stack';
  name: RouteName;
  params: RouteParams[RouteName];
};

type Navigator = (request: RouteRequest) => void;

let navigator: Navigator | null = null;
let held: RouteRequest | null = null;
const holders = new Set<() => void>();

/** The route on top of the stack. */
export const topRoute = createStore<RouteName>('home');

export function useHomeOnTop(): boolean {
  return topRoute.useSelector((name) => name === 'home');
}

/** Opens a route, or pops back to it if it is already in the stack. False while nobody is signed in. */
export function openRoute<Name extends RouteName>(...[name, params]: RouteArgs<Name>): boolean {
  return dispatch({ action: 'open', name, params });
}

/** Adds a new screen on top, even if the stack already holds one of this route. */
export function pushRoute<Name extends PushedRouteName>(
  ...[name, params]: RouteArgs<Name>
): boolean {
  return dispatch({ action: 'push', name, params });
}

/** Adds a new screen even if one with the same id lies below, which `pushRoute` would move to the top. */
export function stackRoute<Name extends PushedRouteName>(
  ...[name, params]: RouteArgs<Name>
): boolean {
  return dispatch({ action: 'stack', name, params });
}

function dispatch(request: RouteRequest): boolean {
  if (navigator) {
    navigator(request);
    return true;
  }
  if (holders.size === 0) return false;
  held = request;
  for (const onRequest of holders) onRequest();
  return true;
}

/** A stack that is ready takes the held request and all later ones, until the returned function is called. */
export function provideNavigator(next: Navigator): () => void {
  navigator = next;
  if (held) next(held);
  dropHeldRoute();
  return () => {
    if (navigator === next) navigator = null;
    topRoute.set('home');
  };
}

/** Holds the latest request while no stack is ready for it; `onRequest` is called for each. */
export function holdRoutes(onRequest = () => {}): () => void {
  holders.add(onRequest);
  return () => {
    holders.delete(onRequest);
    // It would otherwise open for whoever signs in next.
    dropHeldRoute();
  };
}

export function dropHeldRoute() {
  held = null;
}
