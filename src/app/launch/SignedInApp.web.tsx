import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHomeOnTop } from '../../lib/navigation';
import { hiddenFromAll } from '../../platform/hiddenFromAll';
import { absoluteFill } from '../../ui/tokens/shape';
import { HomeRoute } from './HomeRoute';

const ScreenStack = lazy(() =>
  import('../navigation/ScreenStack').then((module) => ({ default: module.ScreenStack })),
);

/**
 * The home screen stands by itself, and the screens over it arrive once it is in use: the stack is the
 * heaviest thing that a browser would load before the first dashboard.
 */
export function SignedInApp() {
  const homeOnTop = useHomeOnTop();
  const [stackWanted, setStackWanted] = useState(false);
  useEffect(() => {
    const idle = requestIdleCallback(() => setStackWanted(true), { timeout: 4_000 });
    return () => cancelIdleCallback(idle);
  }, []);

  return (
    <View style={styles.whole}>
      <View style={styles.whole} {...(!homeOnTop && hiddenFromAll)}>
        <HomeRoute />
      </View>
      {stackWanted && (
        <View style={absoluteFill} pointerEvents={homeOnTop ? 'none' : 'auto'}>
          <Suspense fallback={null}>
            <ScreenStack home={null} />
          </Suspense>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
