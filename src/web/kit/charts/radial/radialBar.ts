/*
 * Draws concentric rings from the outside in, each a pale full ring with a coloured part over it,
 * and a list of names and values to their right. Rings and list rows share the datum's index,
 * which gives both the same colour. All rings have the same scale, so their turns can be compared.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, SECONDARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { namesWithin } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { chartWidth, isNarrow } from '../../core/plot';
import { circle, path } from '../../core/shapes';
import { fitMeasuredText, measureSvgText } from '../../core/text';
import { positiveValues } from '../../core/values';
import { donutPath } from '../shares/ring';

const TOP = -Math.PI / 2;
const TURN = 2 * Math.PI;

/** A ring for each datum, filled as far as its value goes, and beside them what the first ones are. */
export function renderRadialBar(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const values = positiveValues(spec, series?.field);
  // The field named as max can raise the full turn above the drawn values. The floor of 1 prevents
  // a division by 0 when all values are 0.
  const largest = Math.max(1, ...values, ...positiveValues(spec, spec.fields?.max));
  const narrow = isNarrow();
  // On a phone the rings sit as far left as they can: the list begins right beside them.
  const [x, y] = [(narrow ? 0.28 : 0.38) * chartWidth, height / 2 + 5];
  const outer = Math.min(0.25 * chartWidth, 0.38 * height);
  // Three values and an outer radius of 80 give a band of 20 and radii of 80, 60 and 40. With many
  // values the band stops shrinking at 6, and the innermost rings may find no room.
  const band = Math.max(6, outer / Math.max(3, values.length + 1));
  const listed = Math.min(values.length, narrow ? 3 : 5);
  const left = (narrow ? 0.59 : 0.62) * chartWidth;
  const room = chartWidth - left - 18;
  const names = namesWithin(spec.data, room - 40);

  const group = geometryGroup(document, 'radial-bar');
  values.forEach((value, index) => {
    const radius = outer - band * index;
    // Past the middle there are no more rings.
    if (radius < band) return;
    // The ring takes 0.62 of its band, and the rest is the gap to the next one.
    const ring = (turns: number) =>
      donutPath(x, y, radius, radius - 0.62 * band, TOP, TOP + turns * TURN);
    group.append(
      path(document, ring(1), 'var(--line,rgba(143,153,183,.18))'),
      mark(path(document, ring(value / largest), color(index)), index, series?.id),
    );
    if (index >= listed) return;
    // Centres the list on the rings: three rows stand at y - 20, y and y + 20.
    const baseline = y - (listed - 1) * 10 + 20 * index;
    const text = ` · ${formatValue(value, series?.format)}`;
    // The value's width is taken off first, so a long name is shortened and the value stays whole.
    const name = fitMeasuredText(names[index] ?? '', room - measureSvgText(text));
    group.append(
      circle(document, left, baseline - 3, 4, color(index)),
      svgText(document, name + text, left + 10, baseline, SECONDARY_TEXT, {
        'font-weight': 600,
        'data-pelmora-radial-label': '',
      }),
    );
  });
  svg.append(group);
  return values.length;
}
