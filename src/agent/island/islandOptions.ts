/*
 * Supplies the page's display options for the small header window and for the full screen, with
 * the same top and bottom bands for both.
 */
import type { IslandOptions } from '@/lib/pages/islandProtocol';

export const islandTop = (topInset: number) => Math.max(topInset, 28);

/**
 * A top inset of 47 gives pt 101; an inset of 0 is raised to 28 and gives 82.
 */
const bands = (topInset: number) => ({ pt: Math.round(islandTop(topInset) + 54), pb: 92 });

export function islandWindowOpts(topInset: number): IslandOptions {
  return {
    ...bands(topInset),
    labels: 'none',
    r: 5.6,
    rIdle: 15.5,
    el: 0.46,
    feel: false,
    calm: true,
  };
}

export function islandFullOpts(topInset: number, feel: boolean): IslandOptions {
  return {
    ...bands(topInset),
    labels: 'places',
    r: null,
    rIdle: null,
    el: null,
    feel,
    calm: false,
  };
}
