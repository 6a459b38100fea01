import type { ChartSeries, ChartSpec } from './chartSpec';
import { svgNode } from './nodes';

/** Holds what a chart of this kind draws; it is appended once, when everything is in it. */
export function geometryGroup(document: Document, kind: string): SVGGElement {
  return svgNode(document, 'g', { 'data-pelmora-geometry': kind });
}

/** The series of the kinds that draw only one. */
export function primarySeries(spec: ChartSpec): ChartSeries | undefined {
  return spec.series[0];
}
