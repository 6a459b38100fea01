import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusArea } from '@/platform/accessibility/focusArea';
import { MovingView } from '@/platform/motion/movingView';
import { useReducedMotionSetting } from '../motion/reducedMotion';
import { useCoverSheet } from '../sheet/window/sheetCover';
import { colors, withAlpha } from '../tokens/colors';
import { absoluteFill } from '../tokens/shape';
import type { WindowRect } from './measureWindowRect';
import { MenuBackdrop } from './MenuBackdrop';
import { MenuPanel, type HoldMenuItem } from './MenuPanel';

/** The long-press delay. */
export const HOLD_MS = 480;
/** How far the lifted copy of a row reaches past it on both sides. */
export const LIFT_PAD = 12;
export const LIFT_RADIUS = 18;

export type HoldMenuRequest = {
  /** The pressed row's frame. */
  anchor: WindowRect;
  items: readonly HoldMenuItem[];
  /** A copy of the row, shown lifted. */
  ghost: ReactNode;
  onPick: (id: string) => void;
};

type Props = { request: HoldMenuRequest; leaving: boolean; onClose: () => void };

/** A row's long-press menu: the row lifts, the rest dims, and the actions grow out of it. */
export function HoldMenu({ request, leaving, onClose }: Props) {
  const { anchor, items, ghost, onPick } = request;
  const reducedMotion = useReducedMotionSetting();
  useCoverSheet(onClose);

  return (
    <View testID="hold-menu" pointerEvents="box-none" style={absoluteFill}>
      <FocusArea active={!leaving}>
        {/* Outside the fading view, where it would have nothing to blur. */}
        <BlurView intensity={14} style={absoluteFill} />
        <MovingView motion={fade(leaving, reducedMotion)} style={absoluteFill}>
          <View style={styles.dim} />
          <MenuBackdrop testID="hold-menu-dim" onPress={onClose} />
          <MovingView
            aria-hidden
            motion={{ frames: LIFT, ms: reducedMotion ? 0 : 340, curve: 'out' }}
            style={[
              styles.lifted,
              {
                left: anchor.x - LIFT_PAD,
                top: anchor.y,
                width: anchor.width + 2 * LIFT_PAD,
                minHeight: anchor.height,
              },
            ]}
          >
            {ghost}
          </MovingView>
          <MenuPanel
            anchor={anchor}
            items={items}
            onPick={({ id }) => {
              onClose();
              onPick(id);
            }}
          />
        </MovingView>
      </FocusArea>
    </View>
  );
}

export const HOLD_MENU_EXIT_MS = 140;

function fade(leaving: boolean, reducedMotion: boolean) {
  const [from, to] = leaving ? [1, 0] : [0, 1];
  return {
    frames: [
      { at: 0, opacity: from },
      { at: 1, opacity: to },
    ],
    ms: reducedMotion ? 0 : leaving ? HOLD_MENU_EXIT_MS : 180,
  };
}

const LIFT = [
  { at: 0, scale: 1 },
  { at: 1, scale: 1.02 },
];

const styles = StyleSheet.create({
  dim: { ...absoluteFill, backgroundColor: withAlpha('#0A0D1C', 0.18) },
  lifted: {
    position: 'absolute',
    justifyContent: 'center',
    paddingHorizontal: LIFT_PAD,
    borderRadius: LIFT_RADIUS,
    backgroundColor: colors.card,
    boxShadow: '0 10px 30px -8px rgba(18, 23, 43, 0.3)',
    pointerEvents: 'none',
  },
});
