import { CHARTS } from '../charts/registry';
import { appendGrid, appendLabels } from '../core/axis';
import { hasShareRows, type ChartSpec } from '../core/chartSpec';
import { appendEmpty } from '../core/emptyState';
import { buildLegend } from '../core/legend';
import { setChartTopInset } from '../core/plot';

/** Draws a valid chart at the width set for it, and returns how many marks it got. */
export function renderGeometry(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  uid: string,
  responsiveWidth: number,
): number {
  const { draw, grid, labels } = CHARTS[spec.kind];
  const legend = buildLegend(document, spec, height);
  setChartTopInset(legend ? 10 + 20 * legend.rows + headroom(spec) : 0);
  // Share rows have no axis and label themselves.
  const isList = hasShareRows(spec);
  if (grid && !isList) appendGrid(document, svg, height);
  const marks = draw(document, svg, spec, height, uid);
  if (marks === 0) appendEmpty(document, svg, height);
  // A scatter chart is labelled by its axes, not by its data's names.
  if (labels && !isList && !(spec.kind === 'scatter' && spec.axes)) {
    appendLabels(document, svg, spec, height, responsiveWidth);
  }
  if (legend) svg.append(legend.group);
  return marks;
}

/** The height of what a chart writes between its legend and its plot. */
function headroom({ kind, showValues, axes }: ChartSpec): number {
  if (kind === 'waterfall' && showValues) return 28;
  return kind === 'scatter' && axes?.y?.label ? 16 : 0;
}
