/*
 * Draws the unselected cells as sprites on one canvas while `onCanvas` is set. The crops are
 * prepared on render, and `sprites` then places them from the shared values, with the same
 * placement and entrance functions as `HiveCell`, so that nothing jumps when views and canvas
 * change over.
 */
import type { SharedValue } from 'react-native-reanimated';
import type { FrameInput } from '@/platform/motion/frameUpdates';
import { SpriteCanvas } from '@/platform/motion/spriteCanvas';
import type { PlacedSprite } from '@/platform/motion/spriteCanvas.types';
import { spritePlace } from '../sprites/spritePlace';
import { HIVE_BOX, type Cell } from './HiveCell';
import type { Point } from './hull';
import { hiveCell, isInView, popIn, type Bubble, type Size } from './placement';

export const MOVES_ON_CANVAS = SpriteCanvas !== null;

type Props = {
  cells: readonly Cell[];
  /** Its disc stays a view. */
  selected: number;
  view: Size;
  centre: SharedValue<Point>;
  bubbles: Pick<SharedValue<Bubble[]>, 'get'> & FrameInput;
  appear: SharedValue<number>;
  onCanvas: SharedValue<boolean>;
};

/** Stands in for the cells' own views while the honeycomb moves, on a platform that has the canvas. */
export function MovingCells({ cells, selected, view, centre, bubbles, appear, onCanvas }: Props) {
  if (!SpriteCanvas) return null;
  // Cells without a sheet to load are left out. The negated frame offsets give the position of the
  // icon within its sheet.
  const crops = cells.flatMap((cell) => {
    const { load, frame } = spritePlace(cell.icon, HIVE_BOX);
    return load ? [{ cell, sheet: load(), left: -frame.left, top: -frame.top }] : [];
  });

  function sprites() {
    const shown: PlacedSprite[] = [];
    // `HiveCell` hides its unselected views by the same flag, so an icon isn't drawn twice.
    if (!onCanvas.get()) return shown;
    const [at, pushes, progress] = [centre.get(), bubbles.get(), appear.get()];
    for (const { cell, sheet, left, top } of crops) {
      const place = hiveCell(cell, at, view, pushes);
      const pop = popIn(cell.ring, progress);
      const scale = place.scale * pop.scale;
      // The selected cell keeps its view during the movement and would otherwise appear twice.
      if (cell.icon === selected || !isInView(place, (HIVE_BOX / 2) * scale, view)) continue;
      const opacity = place.opacity * pop.opacity;
      shown.push({ sheet, left, top, x: place.x, y: place.y, scale, opacity });
    }
    return shown;
  }

  // One sheet size serves all sprites, taken from icon 0, so the sheets must share it.
  return (
    <SpriteCanvas
      {...view}
      spriteSize={HIVE_BOX}
      sheetSize={spritePlace(0, HIVE_BOX).frame.width}
      sheets={crops.map(({ sheet }) => sheet)}
      sprites={sprites}
      inputs={[centre, bubbles, appear, onCanvas]}
    />
  );
}
