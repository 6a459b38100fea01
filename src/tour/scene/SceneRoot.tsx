import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OrbitBackdrop, type BackdropMotion } from '../orbit/OrbitBackdrop';
import { getOrbitLayout } from '../orbit/orbitLayout';
import { TOUR_BACKGROUND } from './sceneLayout';

/** What every scene lays itself out by. */
export function useSceneWindow() {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  return { width, height, insets, orbit: getOrbitLayout(width, height, insets.bottom) };
}

type Props = {
  testID: string;
  /** Only the orbit intro animates the backdrop. */
  motion?: BackdropMotion;
  children: ReactNode;
};

/** The backdrop is the same under every scene, so it doesn't move when the tour swaps them. */
export function SceneRoot({ testID, motion, children }: Props) {
  const { width, height, orbit } = useSceneWindow();
  return (
    <View testID={testID} style={styles.root}>
      <StatusBar barStyle="dark-content" />
      <OrbitBackdrop width={width} height={height} layout={orbit} motion={motion} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden', backgroundColor: TOUR_BACKGROUND },
});
