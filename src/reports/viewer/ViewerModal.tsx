/*
 * Shows its children in a window of their own and fades or slides them in and out. The content
 * lingers after the children become null, so the closing animation still has something to draw;
 * after that nothing is rendered.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { inertProps } from '@/platform/accessibility/inertProps';
import { ModalWindow } from '@/platform/display/modalWindow';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { useLingering } from '@/ui/motion/lingering';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';

/** "screen": the host is a full-screen surface already; "modal": the viewer opens a window of its own. */
export type ViewerPresentation = 'modal' | 'screen';

type Props = {
  /** Null closes the modal, which animates out with its last content. */
  children: ReactNode;
  animation?: 'fade' | 'slide';
  onBack: () => void;
};

/**
 * Shared by the lingering and the motion: a shorter linger would cut the closing animation off.
 */
const DURATION_MS = 240;

export function ViewerModal({ children, animation = 'fade', onBack }: Props) {
  const { height } = useWindowDimensions();
  // With reduced motion a requested slide becomes a fade.
  const slides = !useReducedMotionSetting() && animation === 'slide';
  // `children || null` also turns `false` into null, so `open && <Content />` closes the modal as
  // well.
  const { drawn, leaving } = useLingering(children || null, DURATION_MS);
  if (!drawn) return null;

  // In a window 800 high, a slide enters from y 800 to 0 and leaves from 0 to 800.
  const away = slides ? { y: height } : { opacity: 0 };
  const shown = slides ? { y: 0 } : { opacity: 1 };
  const motion: Motion = {
    frames: [
      { at: 0, ...(leaving ? shown : away) },
      { at: 1, ...(leaving ? away : shown) },
    ],
    ms: DURATION_MS,
    curve: 'out',
  };
  return (
    <ModalWindow onBack={onBack}>
      <MovingView motion={motion} style={styles.fill} {...(leaving ? inertProps : null)}>
        <GestureRoot>{drawn}</GestureRoot>
      </MovingView>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
