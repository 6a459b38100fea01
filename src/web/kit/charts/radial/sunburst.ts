/*
 * Turns values into sectors that follow one another around a ring, each starting where the last
 * one ended. A name goes on its sector if it fits there and otherwise outside the rim, where
 * appendNameAround may leave it out. Zero values still get an empty sector, which keeps mark
 * indexes equal to datum indexes, but they aren't counted in the result.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color, SECONDARY_TEXT } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { namesWithin } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { chartWidth } from '../../core/plot';
import { path } from '../../core/shapes';
import { freePlaces, measureSvgText } from '../../core/text';
import { positiveValues, sum } from '../../core/values';
import { donutPath, polar } from '../shares/ring';
import { appendNameAround } from './nameAround';

/** A broad ring of shares, clockwise from the top, with their names on it or around it. */
export function renderSunburst(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const values = positiveValues(spec, series?.field);
  // Only a sum of 0 is replaced by 1, to avoid dividing by 0. Small sums stay: 0.2 and 0.2 fill
  // half a ring each.
  const total = sum(values) || 1;
  const [x, y] = [chartWidth / 2, height / 2 + 4];
  const outer = 0.4 * Math.min(chartWidth, height);
  const names = namesWithin(spec.data, 0.9 * outer);
  const isFree = freePlaces();
  const look = { 'font-weight': 700, 'data-pelmora-sunburst-label': '' };

  const group = geometryGroup(document, 'sunburst');
  let start = -Math.PI / 2;
  values.forEach((value, index) => {
    const sweep = (value / total) * 2 * Math.PI;
    const middle = start + sweep / 2;
    const ring = donutPath(x, y, outer, 0.28 * outer, start, start + sweep);
    const sector = path(document, ring, color(index), {
      'fill-opacity': index % 2 ? 0.64 : 0.86,
      stroke: CARD_COLOR,
      // A full ring needs no separator.
      'stroke-width': value < total ? 2 : 0,
    });
    group.append(mark(sector, index, series?.id));
    start += sweep;
    // A sector below about 7% of the ring gets no name. The return must follow the step of
    // `start`, or the next sector would overlap this one.
    if (sweep <= 0.42) return;

    const name = names[index] ?? '';
    const slant = Math.cos(middle);
    // Half the width free for text at the middle of the band: up to the ring's inner and outer
    // edges, or up to the sector's sides, whichever is nearer. The sweep is capped at 3 because
    // the tangent grows without bound at half a turn and is negative beyond it.
    const reach = Math.min(
      (0.36 * outer) / Math.abs(slant),
      (0.64 * outer * Math.tan(Math.min(sweep, 3) / 2)) / Math.abs(Math.sin(middle)),
    );
    // Leaves 4 free at each end of the name.
    if (measureSvgText(name, 700) < 2 * reach - 8) {
      const at = polar(x, y + 4, 0.64 * outer, middle);
      group.append(
        svgText(document, name, at.x, at.y, 'var(--text,#f7f8ff)', {
          'text-anchor': 'middle',
          ...look,
        }),
      );
    } else {
      const edge = polar(x, y, outer + 12, middle);
      appendNameAround(document, group, name, edge, slant, 105, isFree, SECONDARY_TEXT, look);
    }
  });
  svg.append(group);
  return values.filter(Boolean).length;
}
