import { PixelRatio } from 'react-native';
import { measureWindowRect } from '@/ui/menu/measureWindowRect';

/** A card's frame in window coordinates. */
export type SourceFrame = { x: number; y: number; w: number; h: number };

/** Pairs a card with its detail in the system's zoom transition. */
export const widgetZoomSourceIdentifier = (widgetId: string) => `dashboard-widget:${widgetId}`;

/** Snaps to physical pixels, so that an overlay covers the card exactly. */
export function snapSourceFrameToPixelGrid({ x, y, w, h }: SourceFrame, pixelRatio: number) {
  const ratio = Math.max(1, pixelRatio);
  const snap = (edge: number) => Math.round(edge * ratio) / ratio;
  const [left, top] = [snap(x), snap(y)];
  return { x: left, y: top, w: Math.max(0, snap(x + w) - left), h: Math.max(0, snap(y + h) - top) };
}

/** Measures a card; no result for one that isn't laid out. */
export function measureCard(
  card: Parameters<typeof measureWindowRect>[0],
  callback: (frame: SourceFrame) => void,
) {
  measureWindowRect(card, ({ x, y, width, height }) =>
    callback(snapSourceFrameToPixelGrid({ x, y, w: width, h: height }, PixelRatio.get())),
  );
}
