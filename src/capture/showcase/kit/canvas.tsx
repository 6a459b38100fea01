import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors } from '@/ui/tokens/colors';

/** The phone's screen. Everything in a scene is placed in these coordinates. */
export const W = 402;
export const H = 874;
/** The status area, which scenes leave empty: the site draws the phone around the film. */
export const TOP = 59;

export const HAIRLINE_RING = '0 0 0 1px rgba(18,23,43,0.05)';

export const card = {
  padding: 18,
  borderRadius: 24,
  backgroundColor: '#fff',
  boxShadow: `0 12px 30px -14px rgba(18,23,43,0.22), ${HAIRLINE_RING}`,
} as const;

/** The style of a block across the canvas. */
export function band(top: number, side = 16) {
  return { position: 'absolute', top, left: side, right: side } as const;
}

export function row(gap = 0) {
  return { flexDirection: 'row', alignItems: 'center', gap } as const;
}

export const spread = { flexDirection: 'row', justifyContent: 'space-between' } as const;
export const centered = { alignItems: 'center', justifyContent: 'center' } as const;

type Props = {
  bg?: string;
  /** The scene's outermost screen carries the marker that a capture tool waits for. */
  root?: boolean;
  children: ReactNode;
};

export function PhoneScreen({ bg = colors.bg, root = false, children }: Props) {
  return (
    <View
      testID={root ? 'showcase-ready' : undefined}
      style={{ width: W, height: H, overflow: 'hidden', backgroundColor: bg }}
    >
      {children}
    </View>
  );
}
