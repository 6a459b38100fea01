import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dropHeldRoute, holdRoutes, useHomeOnTop } from '@/lib/navigation';
import { FocusArea } from '@/platform/accessibility/focusArea';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { whenQuiet } from '@/ui/timing/idleQueue';
import { absoluteFill } from '@/ui/tokens/shape';
import { HomeRoute } from './HomeRoute';

const ScreenStack = lazySheet(() => import('../navigation/ScreenStack'));

/**
 * The home screen is mounted outside the stack, which loads later: it is the heaviest thing that a browser would
 * otherwise load before the first dashboard.
 */
export default function SignedInApp() {
  const homeOnTop = useHomeOnTop();
  const [stackWanted, setStackWanted] = useState(false);

  useEffect(() => holdRoutes(() => setStackWanted(true)), []);

  useEffect(() => whenQuiet(ScreenStack.preload), []);

  function giveUp() {
    // It would otherwise open out of the blue when the code does arrive.
    dropHeldRoute();
    setStackWanted(false);
  }

  return (
    <View style={styles.root}>
      <FocusArea active={homeOnTop}>
        <HomeRoute />
      </FocusArea>
      <View style={absoluteFill} pointerEvents={homeOnTop ? 'none' : 'auto'}>
        <ScreenStack home={null} wanted={stackWanted} onMissing={giveUp} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
