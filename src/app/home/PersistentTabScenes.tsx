/*
 * Keeps visited tabs mounted on top of each other, so that they retain their state when the user
 * switches away. `visited` decides what is mounted, `active` which scene is visible and usable,
 * and the focus of the whole screen whether that scene also counts as active.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inertProps } from '@/platform/accessibility/inertProps';
import { DRAWN_INVISIBLE, SceneActiveProvider } from '@/ui/motion/sceneActivity';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import type { HomeTab } from '@/ui/screen/homeTabs';
import { absoluteFill } from '@/ui/tokens/shape';

type Props = {
  active: HomeTab;
  scenes: Record<HomeTab, ReactNode>;
  /** Scenes that keep rendering while hidden, so that their web views need not repaint. */
  keepRendered?: HomeTab[];
};

/** The stacked tab scenes: each mounts on its first visit and stays mounted. */
export function PersistentTabScenes({ active, scenes, keepRendered = [] }: Props) {
  const focused = useScreenFocused();
  const [visited, setVisited] = useState<HomeTab[]>(['reports']);
  // Setting state during render makes React render again at once, before the children. The check
  // ends the loop: with `pulse` active, `['reports']` becomes `['reports', 'pulse']` and the next
  // pass adds nothing.
  if (!visited.includes(active)) setVisited([...visited, active]);

  const tabs = (Object.keys(scenes) as HomeTab[]).filter((tab) => visited.includes(tab));
  return (
    <View style={styles.root}>
      {tabs.map((tab) => {
        const isShown = tab === active;
        const hidden = { opacity: keepRendered.includes(tab) ? DRAWN_INVISIBLE : 0 };
        return (
          <View
            key={tab}
            testID={`scene-${tab}`}
            renderToHardwareTextureAndroid={!isShown && keepRendered.includes(tab)}
            {...(!isShown && inertProps)}
            style={[styles.scene, isShown ? styles.shown : hidden]}
          >
            <SceneActiveProvider active={isShown && focused}>{scenes[tab]}</SceneActiveProvider>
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
