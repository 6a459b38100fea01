import type { ChartSpec } from '../../core/chartSpec';
import { SECONDARY_TEXT } from '../../core/colors';
import { namesWithin } from '../../core/labels';
import { svgText, type Attributes } from '../../core/nodes';
import type { Plot } from '../../core/plot';
import { fitMeasuredText, widestText } from '../../core/text';
import { clamp } from '../../core/values';

/** Writes the name of a row at its left end and, when there is one, its value at the right end. */
type WriteRow = (index: number, baseline: number, value?: string, valueLook?: Attributes) => void;

export function rowTexts(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  plot: Plot,
  room: number,
  attribute: string,
  names = namesWithin(spec.data, room),
): WriteRow {
  const text = (content: string, x: number, y: number, attributes: Attributes) =>
    svg.append(svgText(document, content, x, y, SECONDARY_TEXT, attributes));
  return (index, baseline, value, valueLook) => {
    if (!isNamed(index, plot.height / spec.data.length)) return;
    text(fitMeasuredText(names[index] ?? '', room), plot.left, baseline, {
      'font-weight': 600,
      'aria-label': spec.data[index]?.label ?? '',
      [attribute]: '',
    });
    if (value) {
      text(value, plot.right, baseline, {
        'font-weight': 700,
        'text-anchor': 'end',
        'data-pelmora-value-label': '',
        ...valueLook,
      });
    }
  };
}

/** Whether a row is labelled: when rows are shorter than the text, only every second or third is. */
export function isNamed(index: number, rowSize: number, needed = 11): boolean {
  return index % Math.ceil(needed / rowSize) === 0;
}

/** The column that holds the names of all data, no wider than they need and `most` allows. */
export function nameColumn(spec: ChartSpec, most: number) {
  const names = namesWithin(spec.data, most);
  return { names, width: clamp(widestText(names), 64, most) };
}
