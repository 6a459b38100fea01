/*
 * Spreads events over a horizontal line by their order, not by any date or value. Each gets a dot,
 * and a name with a short connector if its place is free. The axis is drawn first so that the dots
 * cover it, and names are tried from first to last, so an earlier one keeps its place.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color, TERTIARY_TEXT } from '../../core/colors';
import { distinctiveLabels } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { insideX, isNarrow, layout, pointX } from '../../core/plot';
import { circle, line } from '../../core/shapes';
import { fitMeasuredTextSized, freePlaces, textBox } from '../../core/text';

/** Events on a line, named above it and below it in turn. */
export function renderTimeline(
  document: Document,
  svg: SVGElement,
  { data, series }: ChartSpec,
  height: number,
): number {
  const plot = layout(height);
  const axis = plot.top + plot.height / 2;
  const narrow = isNarrow();
  svg.append(
    line(document, plot.left, axis, plot.right, axis, 'var(--line,rgba(143,153,183,.4))', {
      'stroke-width': 3,
    }),
  );
  // As long as the first two names on a side, of which the outer one leans inwards, don't meet.
  const room = Math.max(narrow ? 58 : 88, (1.33 * plot.width) / Math.max(1, data.length - 1) - 5);
  const isFree = freePlaces();
  distinctiveLabels(data.map(({ label }) => label)).forEach((label, index) => {
    const x = pointX(plot, index, data.length);
    const ink = color(index);
    const dot = circle(document, x, axis, index === data.length - 1 ? 9 : 7, ink, {
      stroke: CARD_COLOR,
      'stroke-width': 3,
    });
    svg.append(mark(dot, index, series[0]?.id));

    const side = index % 2 ? 1 : -1;
    // In a crowded narrow chart, events 2, 3, 6, 7 and so on move 14 further out, so that
    // neighbours on the same side stand at different heights.
    const distance = narrow && data.length > 6 && index % 4 > 1 ? 14 : 0;
    const baseline = axis + side * distance + (side > 0 ? 35 : -28);
    const { text, width } = fitMeasuredTextSized(label, room);
    const center = insideX(x, width, 5);
    // A name without a free place is dropped together with its connector; the dot stays and the
    // event still counts.
    if (!isFree(textBox(center, baseline, width), -2)) return;
    svg.append(
      line(document, x, axis + side * 8, x, axis + side * (22 + distance), ink, {
        'stroke-opacity': 0.7,
      }),
      svgText(document, text, center, baseline, TERTIARY_TEXT, {
        'text-anchor': 'middle',
        'data-pelmora-timeline-label': '',
      }),
    );
  });
  return data.length;
}
