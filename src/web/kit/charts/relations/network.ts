/*
 * Gives renderNodeCircle the network look: links that gain up to 8 in width, and outlined nodes of
 * radius 8. Width and height limit the circle by slightly different shares.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR } from '../../core/colors';
import { chartWidth } from '../../core/plot';
import { renderNodeCircle } from './nodeCircle';

/** What goes together, and how often. */
export function renderNetwork(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  return renderNodeCircle(document, svg, spec, height, {
    kind: 'network',
    radius: Math.min(0.35 * chartWidth, 0.34 * height),
    widest: 8,
    link: { 'stroke-opacity': 0.48 },
    node: { r: 8, stroke: CARD_COLOR, 'stroke-width': 2 },
  });
}
