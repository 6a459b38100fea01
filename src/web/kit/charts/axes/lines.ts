import type { ChartSpec } from '../../core/chartSpec';

// Not drawn yet: the chart says that it has no data.
export function renderLines(
  _document: Document,
  _svg: SVGElement,
  _spec: ChartSpec,
  _height: number,
  _uid: string,
  _area: boolean,
): number {
  return 0;
}
