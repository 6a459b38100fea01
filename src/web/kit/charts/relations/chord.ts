/*
 * Gives renderNodeCircle the chord look: round-ended links that gain up to 10 in width, and nodes
 * of radius 7 without an outline.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { chartWidth } from '../../core/plot';
import { renderNodeCircle } from './nodeCircle';

/** What moves between places, and how much. */
export function renderChord(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  return renderNodeCircle(document, svg, spec, height, {
    kind: 'chord',
    radius: 0.34 * Math.min(chartWidth, height),
    widest: 10,
    link: { 'stroke-opacity': 0.46, 'stroke-linecap': 'round' },
    node: { r: 7 },
  });
}
