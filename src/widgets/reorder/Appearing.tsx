import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { inertProps } from '@/platform/accessibility/inertProps';
import { MovingView } from '@/platform/motion/movingView';
import { useLingering } from '@/ui/motion/lingering';

type AppearingProps = ViewProps & {
  shown: boolean;
  inMs: number;
  outMs: number;
  children: ReactNode;
};

/** Fades in when shown, and out before unmounting. While fading out it takes no tap: its handlers are stale. */
export function Appearing({ shown, inMs, outMs, ...view }: AppearingProps) {
  const { drawn, leaving } = useLingering(shown || null, outMs);
  if (!drawn) return null;
  const [from, to] = leaving ? [1, 0] : [0, 1];
  const frames = [
    { at: 0, opacity: from },
    { at: 1, opacity: to },
  ];
  return (
    <MovingView
      {...view}
      {...(leaving && inertProps)}
      motion={{ frames, ms: leaving ? outMs : inMs }}
    />
  );
}
