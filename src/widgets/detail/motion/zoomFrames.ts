import { range } from '@/lib/easing';
import type { SourceFrame } from '../../feed/sourceFrame';
import type { Viewport } from './dismiss';
import { mix } from './mix';

/**
 * The zoom's timings and frame functions. `position` moves its top edge and `size` everything else; both run from 0
 * on the card to 1 at full window.
 */

export const DETAIL_OPEN_MIN_MS = 560;
export const DETAIL_OPEN_MAX_MS = 720;
export const DETAIL_DISMISS_MS = 600;
export const DETAIL_REDUCED_MOTION_MS = 170;
/** The cross-fade from the card's image to the live page. */
export const DETAIL_CONTENT_HANDOFF_MS = 160;
/** The cross-fade back to the card, and the pause after it. */
export const DETAIL_SOURCE_HANDOFF_MS = 120;
export const DETAIL_SOURCE_SETTLE_MS = 80;

/** Longer for a card further from the top of the window. */
export function detailOpenDurationMs(frame: SourceFrame, viewport: Viewport): number {
  const distance = Math.abs(frame.y) / Math.max(1, viewport.height);
  return Math.round(mix(DETAIL_OPEN_MIN_MS, DETAIL_OPEN_MAX_MS, distance));
}

/** Keeps the card's header below the status bar. */
export function detailSnapshotTopOffset(position: number, safeAreaTop: number): number {
  'worklet';
  return mix(0, Math.max(0, safeAreaTop), position);
}

/** How the window-sized page, or its image, is drawn inside the zooming frame. */
export function detailLiveSurfaceGeometry(
  position: number,
  size: number,
  safeAreaTop: number,
  sourceWidth: number,
  viewportWidth: number,
) {
  'worklet';
  const full = Math.max(1, viewportWidth);
  const scale = mix(Math.max(1, sourceWidth), full, size) / full;
  const top = detailSnapshotTopOffset(position, safeAreaTop) - scale * Math.max(0, safeAreaTop);
  return { scale, top };
}

export function detailOpeningSnapshotOpacity(size: number, ready: number): number {
  'worklet';
  return 1 - range(size, 0.68, 0.94) * ready;
}

export function detailOpeningUnderlayOpacity(size: number, ready: number): number {
  'worklet';
  return range(size, 0.18, 0.72) * ready;
}

/** The live page, its image and the card's image during a close. */
export function detailCloseLayerOpacities(
  position: number,
  hasCloseSnapshot: boolean,
  hasCompactSnapshot = true,
) {
  'worklet';
  if (!hasCloseSnapshot) {
    const compactSnapshot = 1 - range(position, 0.3, 0.54);
    return { detail: range(position, 0.45, 0.72), closeSnapshot: 0, compactSnapshot };
  }
  const closeSnapshot = hasCompactSnapshot ? range(position, 0, 0.18) : 1;
  return { detail: 0, closeSnapshot, compactSnapshot: 1 - closeSnapshot };
}

export function detailSourceHandoffOpacity(handoff: number): number {
  'worklet';
  return mix(1, 0, handoff);
}

export function detailChromeRevealOpacity(size: number): number {
  'worklet';
  return 1 - range(size, 0.18, 0.7);
}

export function detailControlOpacity(closing: boolean, position: number, size: number): number {
  'worklet';
  return closing ? range(size, 0.68, 0.9) : range(position, 0.14, 0.34);
}

export function canStartDetailSourceHandoff(position: number, size: number): boolean {
  'worklet';
  return position <= 0 && size <= 0;
}

export function detailContainerFillOpacity(size: number): number {
  'worklet';
  return range(size, 0, 0.18);
}

export function detailContainerShadowOpacity(size: number): number {
  'worklet';
  return 0.24 * detailContainerFillOpacity(size);
}
