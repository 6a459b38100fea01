import { circle } from '../../core/shapes';
import { DOT_RIM } from '../axes/seriesLine';

/** A touch target on a band, visible only while its datum is active. */
export function hiddenDot(
  document: Document,
  x: number,
  y: number,
  fill: string,
): SVGCircleElement {
  return circle(document, x, y, 6, fill, { opacity: 0, ...DOT_RIM });
}
