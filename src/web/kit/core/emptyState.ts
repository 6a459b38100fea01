import { SECONDARY_TEXT, TEXT_HALO } from './colors';
import { hostText } from './hostText';
import { svgText } from './nodes';
import { chartWidth } from './plot';

/** Says, in the middle of the drawing, that there is nothing to show. */
export function appendEmpty(document: Document, svg: SVGElement, height: number): void {
  svg.append(
    svgText(document, hostText(document, 'empty'), chartWidth / 2, height / 2, SECONDARY_TEXT, {
      'font-size': 14,
      'text-anchor': 'middle',
      // Clear of the grid's middle line.
      dy: -6,
      ...TEXT_HALO,
      'data-pelmora-chart-empty': '',
    }),
  );
}
