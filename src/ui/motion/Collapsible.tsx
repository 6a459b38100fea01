/*
 * Decides whether collapsible content is mounted, and leaves the animation to CollapsibleBody.
 * With reduced motion the content switches straight between its full size and a height of zero.
 * Otherwise it stays mounted until the body reports the end of its closing, or for good when
 * preloaded.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { inertProps } from '@/platform/accessibility/inertProps';
import { type BodyMotion, CollapsibleBody } from './CollapsibleBody';
import { SceneActiveProvider, useSceneActive } from './sceneActivity';

type CollapsibleProps = BodyMotion & {
  open: boolean;
  /** Keeps the content mounted and measured while closed, so that it opens at once. */
  preload?: boolean;
  children: ReactNode;
};

/** Opens and closes a block of content. */
export function Collapsible(props: CollapsibleProps) {
  return useReducedMotion() ? <StillCollapsible {...props} /> : <MovingCollapsible {...props} />;
}

/**
 * Ignores the motion props, onMotionEnd included, as nothing is animated here.
 */
function StillCollapsible({ open, preload = false, children }: CollapsibleProps) {
  const outerActive = useSceneActive();
  // Preloaded content goes on to be rendered closed: without height, hidden from accessibility and
  // in an inactive scene.
  if (!open && !preload) return null;
  return (
    <View
      aria-hidden={!open}
      pointerEvents={open ? 'auto' : 'none'}
      style={!open && styles.closed}
      {...(!open && inertProps)}
    >
      <SceneActiveProvider active={outerActive && open}>{children}</SceneActiveProvider>
    </View>
  );
}

function MovingCollapsible({ open, preload = false, ...body }: CollapsibleProps) {
  // Stays mounted until the closing animation ends.
  const [present, setPresent] = useState(open);
  // Set while rendering, so React renders again with the body before anything is shown without it.
  if (open && !present) setPresent(true);
  if (!present && !preload) return null;
  return <CollapsibleBody {...body} open={open} onClosed={() => setPresent(false)} />;
}

const styles = StyleSheet.create({ closed: { height: 0, overflow: 'hidden', opacity: 0 } });
