import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { MovingView } from '../../platform/motion/movingView';

type Props = {
  /** "none" for the first view, "fade" from the right, "drop" from above. */
  entering: 'none' | 'fade' | 'drop';
  children: ReactNode;
};

/** A launch phase's entrance animation. */
export function PhaseView({ entering, children }: Props) {
  const { height } = useWindowDimensions();
  const motions = {
    none: null,
    fade: {
      frames: [
        { at: 0, opacity: 0, x: 28 },
        { at: 1, opacity: 1, x: 0 },
      ],
      ms: 340,
      curve: 'out',
    },
    drop: {
      frames: [
        { at: 0, y: -height },
        { at: 1, y: 0 },
      ],
      ms: 680,
      curve: 'out',
    },
  } as const;
  return (
    <MovingView motion={motions[entering]} style={styles.root}>
      {children}
    </MovingView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
