import type { PushedRouteName, RouteArgs, RouteName, RouteParams } from './routes';
import { createStore } from './store';

export type RouteRequest = {
  action: 'open' | 'push' | 'stack';
  name: RouteName;
  params: RouteParams[RouteName];
};

type Navigator = (request: RouteRequest) => void;

let navigator: Navigator | null = null;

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
  navigator?.(request);
  return navigator !== null;
}

/** The mounted stack takes the requests until the returned function is called. */
export function provideNavigator(next: Navigator): () => void {
  navigator = next;
  return () => {
    if (navigator === next) navigator = null;
    topRoute.set('home');
  };
}

let held: RouteRequest | null = null;

/** Holds the latest request while the stack's code is still loading; `onRequest` is called for each. */
export function holdRoutes(onRequest: () => void): () => void {
  const release = provideNavigator((request) => {
    held = request;
    onRequest();
  });
  return () => {
    // It would otherwise open for whoever signs in next.
    held = null;
    release();
  };
}

export function dropHeldRoute() {
  held = null;
}

export function openHeldRoute() {
  const request = held;
  held = null;
  if (request) dispatch(request);
}
