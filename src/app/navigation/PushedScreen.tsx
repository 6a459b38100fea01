/*
 * Wraps each pushed screen so that features see only params and a small `navigation`, never the
 * stack itself. Focus is read once here and handed to the contexts that tell a covered screen it
 * is inactive. The back key and the screen's own buttons share the same `goBack`, which is tied to
 * this route's key.
 */
import { StackActions, useIsFocused, type StackActionType } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, type ComponentType } from 'react';
import type { PushedRouteName, RouteParams, ScreenNavigation, ScreenProps } from '@/lib/routes';
import { FocusArea } from '@/platform/accessibility/focusArea';
import { onBackKey } from '@/platform/input/backKey';
import { SceneActiveProvider } from '@/ui/motion/sceneActivity';
import { ScreenFocus } from '@/ui/navigation/screenFocus';
import { InPushedScreen } from '@/ui/navigation/unsentInput';

type StackProps = NativeStackScreenProps<RouteParams, PushedRouteName>;

type Props = StackProps & { Screen: ComponentType<ScreenProps<PushedRouteName>> };

/** Adapts a route of the stack to the props and contexts that features build on. */
export function PushedScreen({ Screen, route, navigation: stack }: Props) {
  const focused = useIsFocused();
  const navigation = screenNavigation(stack, route.key);

  // Covered screens stay mounted and keep their handlers, so each one checks at the key press
  // whether it is on top.
  useEffect(
    () =>
      onBackKey(() => {
        // A screen that is already leaving must not swallow the key.
        if (!stack.isFocused()) return false;
        navigation.goBack();
        return true;
      }),
    [stack, navigation],
  );

  return (
    <ScreenFocus value={focused}>
      <SceneActiveProvider active={focused}>
        <InPushedScreen value>
          <FocusArea active={focused}>
            <Screen params={route.params} navigation={navigation} />
          </FocusArea>
        </InPushedScreen>
      </SceneActiveProvider>
    </ScreenFocus>
  );
}

/**
 * Ties both actions to one route, whatever lies on top by the time they run.
 */
function screenNavigation(stack: StackProps['navigation'], key: string): ScreenNavigation {
  function dispatchOnOwnRoute(action: StackActionType) {
    const state = stack.getState();
    // A second tap on back finds the key gone after the first pop and does nothing; otherwise it
    // could close the screen below too.
    if (!state.routes.some((route) => route.key === key)) return;
    // Without both `source` and `target` the router acts on the top route instead.
    stack.dispatch({ ...action, source: key, target: state.key });
  }
  return {
    goBack: () => dispatchOnOwnRoute(StackActions.pop()),
    replace: (...[name, params]) => dispatchOnOwnRoute(StackActions.replace(name, params)),
  };
}
