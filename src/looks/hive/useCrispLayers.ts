import { useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useTimers } from '@/ui/timing/timers';

/** A sprite scaled by less than this looks sharp as it is. */
const CRISP_TOLERANCE = 0.02;
/** Cells this small are fading out anyway. */
const MIN_RASTER = 0.6;
const CRISP_DELAY_MS = 120;
const LOAD_BATCH_MS = 40;

/** Scales by icon. */
type Scales = ReadonlyMap<number, number>;

type Options = {
  /** A value that changes whenever the honeycomb moves. */
  position: () => string;
  /** The current scale of each icon in view. */
  measure: () => [icon: number, scale: number][];
};

/**
 * A scaled sprite is resampled and looks soft. Once the honeycomb has stood still for a moment, each scaled cell gets
 * a second sprite rendered at its real size; the first is hidden only when that one has loaded, so nothing blinks.
 */
export function useCrispLayers({ position, measure }: Options) {
  const [wanted, setWanted] = useState<Scales>(new Map());
  const [loaded, setLoaded] = useState<Scales>(new Map());
  const [moving, setMoving] = useState(false);
  const [batch] = useState(() => new Map<number, number>());
  const stillness = useTimers();
  const batching = useTimers();

  const apply = useStableCallback((measuredAt: string) => {
    if (position() !== measuredAt) return;
    setMoving(false);
    const scales = new Map(
      measure().filter(([, scale]) => scale >= MIN_RASTER && Math.abs(scale - 1) > CRISP_TOLERANCE),
    );
    setWanted((old) => (sameMap(old, scales) ? old : scales));
    // A layer that goes now has to load again when it comes back at the same scale.
    setLoaded((old) => keepEntries(old, (icon, scale) => scales.get(icon) === scale));
  });

  const settle = useStableCallback(() => {
    const measuredAt = position();
    stillness.clearAll();
    stillness.later(() => apply(measuredAt), CRISP_DELAY_MS);
  });

  /** `moving` stays true until the honeycomb has settled again. */
  function unsettle() {
    stillness.clearAll();
    setMoving(true);
  }

  const onLoad = useStableCallback((icon: number, scale: number) => {
    if (batch.size === 0) {
      batching.later(() => {
        const loads = [...batch];
        batch.clear();
        setLoaded((old) => new Map([...old, ...loads]));
      }, LOAD_BATCH_MS);
    }
    batch.set(icon, scale);
  });

  function keepOnly(isMounted: (icon: number) => boolean) {
    setWanted((old) => keepEntries(old, isMounted));
    setLoaded((old) => keepEntries(old, isMounted));
  }

  return { wanted, loaded, moving, settle, unsettle, onLoad, keepOnly };
}

/** The same map when nothing is dropped, so that nothing re-renders. */
function keepEntries(map: Scales, keep: (icon: number, scale: number) => boolean): Scales {
  const kept = [...map].filter(([icon, scale]) => keep(icon, scale));
  return kept.length === map.size ? map : new Map(kept);
}

function sameMap(a: Scales, b: Scales): boolean {
  return a.size === b.size && [...a].every(([icon, scale]) => b.get(icon) === scale);
}
