import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inertProps } from '../../platform/accessibility/inertProps';
import { DRAWN_INVISIBLE, SceneActiveProvider } from '../../ui/motion/sceneActivity';
import type { HomeTab } from '../../ui/screen/homeTabs';
import { absoluteFill } from '../../ui/tokens/shape';

type Props = {
  active: HomeTab;
  scenes: Record<HomeTab, ReactNode>;
  /** Scenes that stay drawn while hidden, so that their web views need not be drawn anew. */
  keepDrawn?: HomeTab[];
};

/** The scenes one over the other: each is made on its first visit and keeps its state from then on. */
export function PersistentTabScenes({ active, scenes, keepDrawn = [] }: Props) {
  const [visited, setVisited] = useState<HomeTab[]>(['reports']);
  if (!visited.includes(active)) setVisited([...visited, active]);

  const tabs = (Object.keys(scenes) as HomeTab[]).filter((tab) => visited.includes(tab));
  return (
    <View style={styles.root}>
      {tabs.map((tab) => {
        const isShown = tab === active;
        const hidden = { opacity: keepDrawn.includes(tab) ? DRAWN_INVISIBLE : 0 };
        return (
          <View
            key={tab}
            testID={`scene-${tab}`}
            renderToHardwareTextureAndroid={!isShown && keepDrawn.includes(tab)}
            {...(!isShown && inertProps)}
            style={[styles.scene, isShown ? styles.shown : hidden]}
          >
            <SceneActiveProvider active={isShown}>{scenes[tab]}</SceneActiveProvider>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  scene: absoluteFill,
  shown: { zIndex: 1 },
});
