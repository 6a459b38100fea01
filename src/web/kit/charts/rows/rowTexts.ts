import type { ChartSpec } from '../../core/chartSpec';
import { SECONDARY_TEXT } from '../../core/colors';
import { svgText, type Attributes } from '../../core/nodes';
import { fitMeasuredText, widestText } from '../../core/text';
import { clamp } from '../../core/values';

/** The name of a row, cut to its room; who listens hears the whole of it. */
export function rowLabel(
  document: Document,
  label: string,
  room: number,
  x: number,
  y: number,
  attributes: Attributes,
): SVGTextElement {
  return svgText(document, fitMeasuredText(label, room), x, y, SECONDARY_TEXT, {
    'font-weight': 600,
    'aria-label': label,
    ...attributes,
  });
}

/** The value of a row, at its right end. */
export function rowValue(
  document: Document,
  text: string,
  x: number,
  y: number,
  attributes: Attributes,
): SVGTextElement {
  return svgText(document, text, x, y, SECONDARY_TEXT, {
    'font-weight': 700,
    'text-anchor': 'end',
    ...attributes,
  });
}

/** Whether a row carries its texts: where rows are lower than these, only every second or third one does. */
export function isNamed(index: number, rowHeight: number): boolean {
  return index % Math.ceil(11 / rowHeight) === 0;
}

/** The width of the column that holds the names of all data, as far as `most` allows. */
export function labelColumn({ data }: ChartSpec, most: number): number {
  return clamp(widestText(data.map(({ label }) => label)), 64, most);
}
