import type { ChartSpec } from '../../core/chartSpec';

// Not drawn yet: the chart says that it has no data.
export function renderFunnel(
  _document: Document,
  _svg: SVGElement,
  _spec: ChartSpec,
  _height: number,
): number {
  return 0;
}
