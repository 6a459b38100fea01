/*
 * Lays out a list of icons as a honeycomb and connects its pan, taps, selection and drawing. The
 * position lives in the shared value `centre`, which the cells read directly; React state follows
 * only in coarse steps, through `moveWindow`. A drag or a pick calls `crisp.unsettle`, and
 * `settle` runs once movement ends, to update what is reachable, mounted and sharp. While a canvas
 * draws the movement, the mounted views lag behind and catch up in `settle`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useCompetingGestures, useTapGesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedReaction, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { HIVE_BOX, HiveCell, type Cell } from './HiveCell';
import { hullOf, type Point } from './hull';
import { hiveLayout } from './layout';
import { MOVES_ON_CANVAS, MovingCells } from './MovingCells';
import { APPEAR_MS, cellAt, hiveCell, isInView, type Size } from './placement';
import { useBubbles } from './useBubbles';
import { useCrispLayers } from './useCrispLayers';
import { useHivePan } from './useHivePan';

/** Only cells within this margin around the view are mounted. */
const WINDOW_MARGIN = 150;
/** The window of mounted cells follows the pan in steps of this length. */
const WINDOW_STEP = 64;
const ORIGIN = { x: 0, y: 0 };

type Props = {
  /** Read once: key the honeycomb by its list. */
  ids: readonly number[];
  selected: number;
  color: string;
  /**
   * Keep the same object while the size is unchanged: a new one triggers `settle`.
   */
  view: Size;
  labelOf: (icon: number) => string;
  onPick: (icon: number) => void;
  onDragStart: () => void;
};

/** The cells of one list, and everything that moves them. */
export function Honeycomb({ ids, selected, color, view, labelOf, onPick, onDragStart }: Props) {
  const [{ cells, hull }] = useState(() => layOut(ids));
  const centre = useSharedValue<Point>(ORIGIN);
  const appear = useSharedValue(0);
  const [windowCentre, setWindowCentre] = useState(ORIGIN);
  // Follows the pan even behind the canvas, so drawing, hit tests and reachability use this list,
  // not `mounted`.
  const nearby = cellsAround(cells, windowCentre, view);
  // Mounting cells costs a browser a frame, so behind the canvas their window waits until the honeycomb stops.
  const [mountedCentre, setMountedCentre] = useState(ORIGIN);
  // Found in `nearby`, so the selected cell stays mounted while the window of the others waits:
  // the canvas doesn't draw it.
  const disc = nearby.find(({ icon }) => icon === selected);
  const mounted = cells.filter((cell) => cell === disc || isAround(cell, mountedCentre, view));

  const { bubbles, swell } = useBubbles(cells.find(({ icon }) => icon === selected));

  // Reads the shared values once, so that all cells of one pass are placed for the same moment.
  function currentPlacement() {
    const [at, pushes] = [centre.get(), bubbles.get()];
    return (cell: Cell) => hiveCell(cell, at, view, pushes);
  }

  function scalesInView(among: readonly Cell[]) {
    const place = currentPlacement();
    return among.flatMap((cell): [icon: number, scale: number][] => {
      const { scale, opacity, ...point } = place(cell);
      const shown = opacity > 0 && isInView(point, (HIVE_BOX / 2) * scale, view);
      return shown ? [[cell.icon, scale]] : [];
    });
  }

  // Only mounted, unselected cells are measured, since a crisp layer is a child of such a cell's
  // view.
  const crisp = useCrispLayers({
    position: () => JSON.stringify(centre.get()),
    measure: () => scalesInView(mounted).filter(([icon]) => icon !== selected),
  });

  /** The icons that a screen reader or a keyboard can reach. */
  const [reachable, setReachable] = useState<readonly number[]>([]);

  const behindCanvas = MOVES_ON_CANVAS && crisp.moving;
  // Runs after the pan rests, the entrance ends, the bubbles finish or the view changes size.
  const settle = useStableCallback(() => {
    setReachable(scalesInView(nearby).map(([icon]) => icon));
    if (behindCanvas) setMountedCentre(centre.get());
    crisp.settle();
  });
  const onCanvas = useSharedValue(false);
  // A shared copy of the flag, so that the cells and the canvas change over without waiting for
  // props.
  useEffect(() => onCanvas.set(behindCanvas), [onCanvas, behindCanvas]);

  const pan = useHivePan({
    centre,
    hull,
    onDragStart: useStableCallback(() => {
      crisp.unsettle();
      onDragStart();
    }),
    onRest: settle,
  });

  // Serves both taps and the cells' own `onClick`.
  const pick = useStableCallback((cell: Cell) => {
    onPick(cell.icon);
    crisp.unsettle();
    pan.glideTo(cell);
  });

  const tapAt = useStableCallback((point: Point) => {
    // Searches `nearby`, because a cell that the canvas shows may have no view yet.
    const cell = cellAt(point, nearby, currentPlacement());
    if (cell) pick(cell);
  });
  const tap = useTapGesture({
    maxDistance: 10,
    maxDuration: 2000,
    onActivate: ({ x, y }) => scheduleOnRN(tapAt, { x, y }),
  });
  const gesture = useCompetingGestures(pan.gesture, tap);

  // Behind the canvas only the drawn window moves; otherwise views follow too, and crisp layers
  // outside the new window are dropped.
  const moveWindow = useStableCallback((to: Point) => {
    setWindowCentre(to);
    if (behindCanvas) return;
    const icons = new Set(cellsAround(cells, to, view).map(({ icon }) => icon));
    setMountedCentre(to);
    crisp.keepOnly((icon) => icons.has(icon));
  });
  const reported = useSharedValue(ORIGIN);
  useAnimatedReaction(
    () => centre.get(),
    ({ x, y }) => {
      // Measured along the larger axis from the last report: a shift of 64 does nothing, 65 moves
      // the window. The step must stay well below `WINDOW_MARGIN`, or cells would come into view
      // before they are mounted.
      if (Math.max(Math.abs(x - reported.get().x), Math.abs(y - reported.get().y)) <= WINDOW_STEP)
        return;
      reported.set({ x, y });
      scheduleOnRN(moveWindow, { x, y });
    },
  );

  useEffect(() => {
    appear.set(
      withTiming(1, { duration: APPEAR_MS, easing: Easing.linear }, (finished) => {
        // An interrupted animation reports false and must not settle.
        if (finished) scheduleOnRN(settle);
      }),
    );
  }, [appear, settle]);

  // The bubbles move the cells, too, and a new view size rescales them.
  useAnimatedReaction(
    () => swell.get() === 1,
    (still, wasStill) => {
      // The previous value is null on the first run, so a strict comparison with false lets only a
      // real change from moving to still through.
      if (still && wasStill === false) scheduleOnRN(settle);
    },
  );
  useEffect(settle, [settle, view]);

  return (
    <GestureDetector gesture={gesture}>
      <View testID="icon-hive" collapsable={false} style={[styles.surface, view]}>
        <MovingCells
          cells={nearby}
          selected={selected}
          view={view}
          centre={centre}
          bubbles={bubbles}
          appear={appear}
          onCanvas={onCanvas}
        />
        {mounted.map((cell) => (
          <HiveCell
            key={cell.icon}
            cell={cell}
            label={labelOf(cell.icon)}
            reachable={reachable.includes(cell.icon)}
            discColor={cell.icon === selected ? color : undefined}
            view={view}
            centre={centre}
            bubbles={bubbles}
            appear={appear}
            onCanvas={onCanvas}
            crispScale={crisp.wanted.get(cell.icon)}
            crispReady={
              crisp.wanted.has(cell.icon) &&
              crisp.wanted.get(cell.icon) === crisp.loaded.get(cell.icon)
            }
            onCrispLoad={crisp.onLoad}
            onActivate={pick}
          />
        ))}
      </View>
    </GestureDetector>
  );
}

function layOut(ids: readonly number[]) {
  // The index ties a place to its id, so the order of `ids` decides where an icon sits.
  const cells = hiveLayout(ids.length).map((cell, index) => ({ ...cell, icon: ids[index] ?? -1 }));
  return { cells, hull: hullOf(cells) };
}

function cellsAround(cells: readonly Cell[], centre: Point, view: Size): Cell[] {
  return cells.filter((cell) => isAround(cell, centre, view));
}

/**
 * Compares unscaled layout positions. In a view 300 wide, a cell counts up to 300 to either side
 * of the centre.
 */
function isAround({ x, y }: Point, centre: Point, { width, height }: Size): boolean {
  return (
    Math.abs(x - centre.x) < width / 2 + WINDOW_MARGIN &&
    Math.abs(y - centre.y) < height / 2 + WINDOW_MARGIN
  );
}

const styles = StyleSheet.create({ surface: { position: 'absolute', left: 0, top: 0 } });
