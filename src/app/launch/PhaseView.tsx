import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { inertProps } from '@/platform/accessibility/inertProps';
import { MovingView } from '@/platform/motion/movingView';
import { absoluteFill } from '@/ui/tokens/shape';

export const TOUR_SLIDE_MS = 680;

type Props = {
  /** Coming in: "none" for the first view, "fade" from the right, "drop" from above. Going out: "sink". */
  transition: 'none' | 'fade' | 'drop' | 'sink';
  /** Something lies over the view, which must not take its touches or keys. */
  covered?: boolean;
  children: ReactNode;
};

/** A launch phase's entrance or exit animation. */
export function PhaseView({ transition, covered = false, children }: Props) {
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
      ms: TOUR_SLIDE_MS,
      curve: 'out',
    },
    sink: {
      frames: [
        { at: 0, y: 0 },
        { at: 1, y: height },
      ],
      ms: TOUR_SLIDE_MS,
      curve: 'out',
    },
  } as const;
  return (
    <MovingView
      motion={motions[transition]}
      style={absoluteFill}
      {...((covered || transition === 'sink') && inertProps)}
    >
      {children}
    </MovingView>
  );
}
