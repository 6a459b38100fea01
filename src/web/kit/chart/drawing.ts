/*
 * Rebuilds a chart's root element: empties it, sets its data and ARIA attributes, then appends the
 * SVG, the tooltip and the table for assistive technology. The shared plot width has to be set
 * before the viewBox and the geometry are made, while the height follows from the spec alone. The
 * returned width lets the caller tell later whether the root has changed size.
 */
import { hasShareRows, type ChartKind, type ChartSize, type ChartSpec } from '../core/chartSpec';
import { svgNode } from '../core/nodes';
import { chartWidth, setChartWidth } from '../core/plot';
import { buildAccessibleTable } from './buildAccessibleTable';
import { renderGeometry } from './renderGeometry';
import { tooltipElement } from './tooltip';

const HEIGHTS: Partial<Record<ChartSize, number>> = { spark: 96, compact: 160, detail: 300 };
const ROW_LIST_KINDS: readonly ChartKind[] = ['lollipop', 'dot', 'bullet', 'diverging', 'interval'];
const MINIMUM_ROW_PITCH = 19;
/** A row of shares has its name above it. */
const NAMED_ROW_PITCH = 34;

export type Drawing = { svg: SVGSVGElement; tooltip: HTMLElement; width: number };

/** Replaces the root's content with the chart, at the root's width. */
export function drawInto(root: HTMLElement, spec: ChartSpec, uid: string): Drawing {
  const document = root.ownerDocument;
  root.replaceChildren();
  // A chart id already on the root wins over uid, so it outlives redraws.
  const attributes = {
    'data-pelmora-chart-root': '',
    'data-pelmora-chart': spec.kind,
    'data-pelmora-chart-version': '1',
    'data-pelmora-chart-id': root.getAttribute('data-pelmora-chart-id') || uid,
    role: 'group',
    'aria-label': spec.description ? `${spec.title}. ${spec.description}` : spec.title,
    tabindex: '0',
  };
  for (const [name, value] of Object.entries(attributes)) root.setAttribute(name, value);
  root.style.touchAction = 'pan-y';

  // An element without layout reports a width of 0; the drawing then takes 398.
  const width = root.clientWidth || 398;
  setChartWidth(width);
  const height = heightOf(spec);
  const svg = svgNode(document, 'svg', {
    viewBox: `0 0 ${chartWidth} ${height}`,
    role: 'img',
    'aria-hidden': 'true',
    preserveAspectRatio: 'xMidYMid meet',
    'data-pelmora-chart-plot': '',
  });
  renderGeometry(document, svg, spec, height, uid, width);
  const tooltip = tooltipElement(document, uid);
  root.append(svg, tooltip, buildAccessibleTable(document, spec));
  return { svg, tooltip, width };
}

/** Lists grow with their rows, so that rows never overlap. */
function heightOf(spec: ChartSpec): number {
  const { size, kind, showLegend, data } = spec;
  // A size that HEIGHTS doesn't list, even an unknown one, gets 220.
  const base = HEIGHTS[size ?? 'standard'] ?? 220;
  const pitch = hasShareRows(spec)
    ? NAMED_ROW_PITCH
    : ROW_LIST_KINDS.includes(kind)
      ? MINIMUM_ROW_PITCH
      : 0;
  if (pitch === 0 || size === 'spark' || data.length === 0) return base;
  // A lollipop chart with a legend and 20 rows gets max(220, 66 + 30 + 19 * 20) = 476; share rows
  // have a pitch of 34, which makes 776.
  return Math.max(base, 66 + (showLegend ? 30 : 0) + pitch * data.length);
}
