/*
 * Writes the values above a waterfall and the step names below it, dropping a text rather than
 * letting it overlap another. Both functions derive positions from the same bands as the bars and
 * from a datum's index, so texts stay with their bar when steps are missing. Each asks its
 * trackers of taken places in step order, which gives earlier steps precedence.
 */
import type { ValueFormat } from '../../core/chartSpec';
import { SECONDARY_TEXT, TERTIARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { svgText } from '../../core/nodes';
import { chartWidth, insideX } from '../../core/plot';
import { fitMeasuredTextSized, freePlaces, measureSvgText, textBox } from '../../core/text';
import { isSum, type Step } from './waterfallSteps';

/** Each datum's horizontal band. */
type Bands = { left: number; width: number; count: number };

/** Values in two lines above the plot, each where it finds room. */
export function appendStepValues(
  document: Document,
  svg: SVGElement,
  steps: readonly Step[],
  bands: Bands,
  top: number,
  format: ValueFormat | undefined,
): void {
  // The tracker starts empty, so what it refuses depends on the labels it was asked about before.
  const isFree = freePlaces();
  const [upper, lower] = [top - 20, top - 4];
  for (const { index, value } of steps) {
    const text = formatValue(value, format);
    // Short values are treated as 40 wide, which keeps even single digits apart.
    const width = Math.max(40, measureSvgText(text, 700));
    const x = insideX(bands.left + bands.width * (index + 0.5), width);
    // Even steps try the upper line first and odd ones the lower, so neighbours rarely compete;
    // the other line is the fallback.
    const y = (index % 2 ? [lower, upper] : [upper, lower]).find((line) =>
      isFree(textBox(x, line, width)),
    );
    if (y === undefined) continue;
    svg.append(
      svgText(document, text, x, y, SECONDARY_TEXT, {
        'font-weight': 700,
        'text-anchor': 'middle',
        'data-pelmora-value-label': '',
      }),
    );
  }
}

/** Names below the plot, in two lines where one would leave them too little room. */
export function appendStepNames(
  document: Document,
  svg: SVGElement,
  steps: readonly Step[],
  { left, width, count }: Bands,
  height: number,
): void {
  const isStaggered = width < 96;
  // Names on the same staggered line are two bands apart, so one may be wider than its band: a
  // band of 60 allows 92 of the 120 between them.
  const room = isStaggered ? Math.max(40, 1.7 * width - 10) : Math.max(28, width - 6);
  // With a tracker for each line, the boxes need no real height, and 0 to 1 will do.
  const lines = [freePlaces(), freePlaces()] as const;
  for (const { datum, index } of steps) {
    const { label, shortLabel } = datum;
    const weight = isSum(datum) ? 700 : 600;
    const { text, width: taken } = fitMeasuredTextSized(shortLabel ?? label, room, weight);
    // The outer labels align to the ends of the plot.
    const place =
      isStaggered && index === 0 ? 'start' : isStaggered && index === count - 1 ? 'end' : 'middle';
    const start = left + width * index;
    // x is the anchor point, so its meaning changes with the alignment: left edge, middle or right
    // edge of the text.
    const x = {
      start: Math.max(2, start + 2),
      middle: insideX(start + width / 2, taken, 2),
      end: Math.min(chartWidth - 2, start + width - 2),
    }[place];
    // Turns the anchor back into the left edge: a centered name 40 wide at x 100 starts at 80.
    const from = x - taken * { start: 0, middle: 0.5, end: 1 }[place];
    const line = isStaggered && index % 2 ? 1 : 0;
    if (!lines[line]({ left: from, right: from + taken, top: 0, bottom: 1 }, 10)) continue;
    // The aria-label keeps the full name where a short or cut one is shown.
    svg.append(
      svgText(document, text, x, height - 8 - 14 * line, TERTIARY_TEXT, {
        'font-weight': weight,
        'text-anchor': place,
        'aria-label': label,
        'data-pelmora-waterfall-label': '',
      }),
    );
  }
}
