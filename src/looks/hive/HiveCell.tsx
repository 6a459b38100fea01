import { memo } from 'react';
import { Platform, StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { inertProps } from '@/platform/accessibility/inertProps';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import type { FrameInput } from '@/platform/motion/frameUpdates';
import { ownLayer, PosedView } from '@/platform/motion/posedView';
import type { Pose } from '@/platform/motion/posedView.types';
import { snapToEvenPixels, snapToPixel } from '@/ui/tokens/pixelGrid';
import { ColorFill } from '../color/ColorFill';
import { colorGradient } from '../color/palette';
import { AgentIconSprite, CenteredSprite } from '../sprites/Sprite';
import type { Point } from './hull';
import { HIVE, type LayoutCell } from './layout';
import { HIVE_MAX_SCALE, hiveCell, isInView, popIn, type Bubble, type Size } from './placement';

const HIVE_SPRITE = 58;
export const HIVE_BOX = snapToEvenPixels(HIVE_SPRITE);
// Rendered at the size it has in the centre, where the selected cell usually rests.
const SELECTED_DISC = snapToEvenPixels(HIVE.B * HIVE_MAX_SCALE);
const SELECTED_ICON = snapToEvenPixels(44 * HIVE_MAX_SCALE);

export type Cell = LayoutCell & { icon: number };

type Props = {
  cell: Cell;
  label: string;
  /** False outside the view, where the cell is invisible. */
  reachable: boolean;
  /** Only the selected cell has one. */
  discColor?: string;
  view: Size;
  centre: SharedValue<Point>;
  bubbles: Pick<SharedValue<Bubble[]>, 'get'> & FrameInput;
  appear: SharedValue<number>;
  /** True while a canvas draws the unselected cells. */
  onCanvas: SharedValue<boolean>;
  crispScale?: number;
  crispReady: boolean;
  onCrispLoad: (icon: number, scale: number) => void;
  onActivate: (cell: Cell) => void;
};

// Memoised by hand: the compiler doesn't memoise the elements of a list, and the list changes in mid-drag.
export const HiveCell = memo(function HiveCell(props: Props) {
  const {
    cell,
    label,
    reachable,
    discColor,
    view,
    centre,
    bubbles,
    appear,
    onCanvas,
    crispScale,
    crispReady,
    onCrispLoad,
    onActivate,
  } = props;
  const selected = discColor !== undefined;
  const half = (selected ? SELECTED_DISC : HIVE_BOX) / 2;
  const raster = selected ? HIVE_MAX_SCALE : 1;

  const pose = (): Pose => {
    'worklet';
    if (!selected && onCanvas.get()) return { opacity: 0 };
    const place = hiveCell(cell, centre.get(), view, bubbles.get());
    const pop = popIn(cell.ring, appear.get());
    const scale = (place.scale * pop.scale) / raster;
    const opacity = place.opacity * pop.opacity;
    // Without a transform the style stays equal from frame to frame, and the view isn't touched.
    if (opacity <= 0 || !isInView(place, half * scale, view)) return { opacity: 0 };
    return {
      opacity,
      transform: [
        { translateX: snapToPixel(place.x - half) },
        { translateY: snapToPixel(place.y - half) },
        { scale },
      ],
    };
  };

  return (
    <PosedView
      pose={pose}
      inputs={[centre, bubbles, appear, onCanvas]}
      accessible
      focusable
      role="button"
      aria-label={label}
      {...selectedProps(selected)}
      // Only screen readers and keyboards click: touches go to the honeycomb's own hit test.
      onClick={() => onActivate(cell)}
      {...(!reachable && inertProps)}
      style={[styles.cell, selected && ownLayer, { width: 2 * half, height: 2 * half }]}
    >
      {selected ? (
        <ColorFill
          color={discColor}
          style={[styles.disc, { backgroundColor: colorGradient(discColor)[1] }]}
        >
          <CenteredSprite n={cell.icon} size={SELECTED_ICON} />
        </ColorFill>
      ) : (
        <>
          <AgentIconSprite n={cell.icon} size={HIVE_BOX} hidden={crispReady} />
          {crispScale !== undefined && (
            <CrispLayer key={crispScale} icon={cell.icon} scale={crispScale} onLoad={onCrispLoad} />
          )}
        </>
      )}
    </PosedView>
  );
});

type CrispProps = { icon: number; scale: number; onLoad: Props['onCrispLoad'] };

/** Its inverse scale cancels the cell's, so its pixels map one to one to the screen's. */
function CrispLayer({ icon, scale, onLoad }: CrispProps) {
  const side = snapToEvenPixels(HIVE_SPRITE * scale);
  const inset = (HIVE_BOX - side) / 2;
  return (
    <AgentIconSprite
      n={icon}
      size={side}
      onLoad={() => onLoad(icon, scale)}
      style={{ position: 'absolute', left: inset, top: inset, transform: [{ scale: 1 / scale }] }}
    />
  );
}

const styles = StyleSheet.create({
  cell: {
    position: 'absolute',
    left: 0,
    top: 0,
    // In a browser a touch would be a click, too. TalkBack finds only what a finger can touch.
    pointerEvents: Platform.OS === 'web' ? 'none' : 'auto',
  },
  disc: {
    flex: 1,
    borderRadius: SELECTED_DISC / 2,
    boxShadow: '0 8px 18px rgba(27, 40, 96, 0.26)',
  },
});
