import {
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, type ReactNode } from 'react';
import { openHeldRoute, provideNavigator, topRoute } from '../../lib/navigation';
import type { RouteName, RouteParams } from '../../lib/routes';
import { onBackKey } from '../../platform/input/backKey';
import { scheduleCardStackHeal } from '../../ui/sheet/cardStack';
import { colors } from '../../ui/tokens/colors';
import { PlainScreen } from '../../ui/screen/PlainScreen';
import { trackRoute } from './tracking';

const Stack = createNativeStackNavigator<ParamListBase>();
const navigationRef = createNavigationContainerRef<ParamListBase>();

const PUSHED_ROUTES: Exclude<RouteName, 'home'>[] = [
  'widget-detail',
  'widget-variants',
  'ai-editor',
  'report-presentation',
  'widget-editor',
  'dash-ai',
  'org-team',
  'org-data',
  'org-point',
  'org-object',
  'org-source',
  'connect-custom',
  'org-dashboards',
  'dashboard-settings',
  'org-member',
  'org-member-activity',
  'metric-rules',
  'tariff',
  'notif-settings',
  'training',
  'training-demo',
  'help-chat',
  'agent-dialog',
  'agent-tasks',
  'agent-island',
  'agent-assignment',
  'agent-memory',
  'pass',
];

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

/** The lowest screen lies over nothing. */
const HOME_OPTIONS = {
  presentation: 'card',
  contentStyle: { backgroundColor: 'transparent' },
} as const;

type Props = {
  home: ReactNode;
};

/** The screens over the home screen. Each lies over the one below, which stays drawn. */
export default function ScreenStack({ home }: Props) {
  useEffect(
    () =>
      provideNavigator((name, params) => {
        // A screen that is already open is gone back to, not opened a second time.
        navigationRef.current?.dispatch({
          type: 'NAVIGATE',
          payload: { name, params, pop: true },
        });
      }),
    [],
  );

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={() => {
        followRoute();
        openHeldRoute();
      }}
      onStateChange={followRoute}
    >
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          presentation: 'transparentModal',
          animation: 'default',
          contentStyle: { backgroundColor: colors.bg },
        }}
      >
        <Stack.Screen name="home" options={HOME_OPTIONS}>
          {() => home}
        </Stack.Screen>
        {PUSHED_ROUTES.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            getId={name === 'agent-dialog' ? agentDialogRouteId : undefined}
          >
            {({ navigation }) => (
              <Pushed onBack={navigation.goBack}>
                <PlainScreen name={name} onBack={navigation.goBack} />
              </Pushed>
            )}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

/** One dialog has one screen, however often it is asked for. */
function agentDialogRouteId({ params }: { params?: Partial<RouteParams['agent-dialog']> }) {
  return params?.dialogId ?? params?.assignmentId;
}

function followRoute() {
  const name = navigationRef.current?.getCurrentRoute()?.name as RouteName | undefined;
  if (!name) return;
  topRoute.set(name);
  trackRoute(name);
  scheduleCardStackHeal();
}

function Pushed({ onBack, children }: { onBack: () => void; children: ReactNode }) {
  useEffect(
    () =>
      onBackKey(() => {
        onBack();
        return true;
      }),
    [onBack],
  );
  return children;
}
