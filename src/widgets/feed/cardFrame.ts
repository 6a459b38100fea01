import { PixelRatio } from 'react-native';
import { measureWindowRect } from '../../ui/menu/measureWindowRect';

/** Where a card stands in the window. */
export type CardFrame = { x: number; y: number; w: number; h: number };

/** Its edges on whole pixels of the screen, so that a copy drawn over the card covers it exactly. */
export function snapSourceFrameToPixelGrid({ x, y, w, h }: CardFrame, pixelRatio: number) {
  const snap = (edge: number) => Math.round(edge * pixelRatio) / pixelRatio;
  const [left, top] = [snap(x), snap(y)];
  return { x: left, y: top, w: snap(x + w) - left, h: snap(y + h) - top };
}

/** Says where a card stands; nothing of one that isn't laid out. */
export function measureCard(
  card: Parameters<typeof measureWindowRect>[0],
  callback: (frame: CardFrame) => void,
) {
  measureWindowRect(card, ({ x, y, width, height }) =>
    callback(snapSourceFrameToPixelGrid({ x, y, w: width, h: height }, PixelRatio.get())),
  );
}
