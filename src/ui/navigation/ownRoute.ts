import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import type { RouteName, RouteParams } from '@/lib/routes';
import { SCREENS_ANIMATE } from '@/platform/motion/screenTransitions';

const ENTER_FALLBACK_MS = 700;

/** Changes some params of the route that the calling screen shows. */
export function useSetParams<Name extends RouteName>() {
  return useNavigation<NativeStackNavigationProp<RouteParams, Name>>().setParams;
}

/** False until the screen has slid in, so that heavy content doesn't mount in the middle of the animation. */
export function useEnterTransitionDone(wait = true): boolean {
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>();
  const [done, setDone] = useState(!wait || !SCREENS_ANIMATE);
  useEffect(() => {
    if (done) return undefined;
    const timer = setTimeout(setDone, ENTER_FALLBACK_MS, true);
    const unsubscribe = navigation.addListener('transitionEnd', ({ data }) => {
      if (!data.closing) setDone(true);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [done, navigation]);
  return done;
}
