/*
 * Hosts the native stack and links it to the app's own navigation requests. Requests are held from
 * mounting until the container is ready; then `navigate` is provided and turns each one into a
 * stack action. Every route change flows back through `onRouteChange`, which publishes the top
 * route and tracks it. The lazy screens are built once at module level, because a component type
 * created during a render would remount its screen.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState, type ReactNode } from 'react';
import { holdRoutes, provideNavigator, topRoute, type RouteRequest } from '@/lib/navigation';
import { newTimedId } from '@/lib/progressId';
import type { PushedRouteName, RouteParams } from '@/lib/routes';
import { stackPresentation } from '@/lib/stackPresentation';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { scheduleCardStackHeal } from '@/ui/sheet/stack/cardStack';
import { colors } from '@/ui/tokens/colors';
import { lazyRoute } from './lazyRoute';
import { PushedScreen } from './PushedScreen';
import { ROUTES, type Route } from './routeTable';
import { trackRoute } from './tracking';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Lets the module-level functions below reach the container. While none is mounted, `current` is
 * null and a request does nothing.
 */
const navigationRef = createNavigationContainerRef<RouteParams>();

// `Object.entries` loses the link between a name and its params; the table's own type has checked it.
const SCREENS = (Object.entries(ROUTES) as [PushedRouteName, Route<PushedRouteName>][]).map(
  ([name, route]) => ({ ...route, name, Screen: lazyRoute(route) }),
);

const theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    background: 'transparent',
    card: colors.card,
    text: colors.text,
    border: colors.line,
    primary: colors.brand,
  },
};

/** Transparent, because in a browser the home screen is rendered under the stack, not in it. */
const HOME_OPTIONS = {
  presentation: 'card',
  contentStyle: { backgroundColor: 'transparent' },
} as const;

type Props = {
  home: ReactNode;
};

/** The screens over the home screen. Each covers the one below, which stays mounted. */
export default function ScreenStack({ home }: Props) {
  const reducedMotion = useReducedMotionSetting();
  const [ready, setReady] = useState(false);
  // The home screen's effects may open a route before the container is ready, and it would drop the action.
  useLayoutEffect(() => holdRoutes(), []);
  // Returns what `provideNavigator` gives back, so React runs it as the clean-up on unmount.
  useEffect(() => (ready ? provideNavigator(navigate) : undefined), [ready]);

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={() => {
        // `onStateChange` isn't called for the initial state, so the first route is reported from
        // here.
        onRouteChange();
        setReady(true);
      }}
      onStateChange={onRouteChange}
    >
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          presentation: stackPresentation(),
          animation: 'default',
          contentStyle: { backgroundColor: colors.bg },
        }}
      >
        <Stack.Screen name="home" options={HOME_OPTIONS}>
          {() => home}
        </Stack.Screen>
        {SCREENS.map(({ name, Screen, options, getId }) => (
          <Stack.Screen
            key={name}
            name={name}
            options={options?.({ reducedMotion })}
            getId={getId && (({ params }) => getId(params))}
          >
            {(props) => <PushedScreen {...props} Screen={Screen} />}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function navigate({ action, name, params }: RouteRequest) {
  if (action === 'stack') {
    // The function form works on the state at dispatch time, not on an older copy.
    return navigationRef.current?.dispatch((state) => {
      // A fresh key makes this a separate screen even if the same name and params are already
      // open; a reset doesn't consult `getId`. With two routes open, the new one is third and
      // `index` becomes 2.
      const routes = [...state.routes, { key: `${name}-${newTimedId(6)}`, name, params }];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }
  // `pop: true` returns to an open screen of that name and removes those above it, which is how
  // opening `home` closes all pushed screens.
  navigationRef.current?.dispatch(
    action === 'push'
      ? StackActions.push(name, params)
      : CommonActions.navigate(name, params, { pop: true }),
  );
}

function onRouteChange() {
  const name = navigationRef.getCurrentRoute()?.name;
  if (!name) return;
  // `closeScreens` reads this to decide whether it has to go home, so it must follow every change,
  // including swipes.
  topRoute.set(name);
  trackRoute(name);
  scheduleCardStackHeal();
}
