import { svgNode, type Attributes } from './nodes';

export function circle(
  document: Document,
  cx: number,
  cy: number,
  r: number,
  fill: string,
  attributes?: Attributes,
): SVGCircleElement {
  return svgNode(document, 'circle', { cx, cy, r, fill, ...attributes });
}

/** A rectangle with corners of this radius. */
export function bar(
  document: Document,
  x: number,
  y: number,
  width: number,
  height: number,
  rx: number,
  fill: string,
  attributes?: Attributes,
): SVGRectElement {
  return svgNode(document, 'rect', { x, y, width, height, rx, fill, ...attributes });
}

export function line(
  document: Document,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  stroke: string,
  attributes?: Attributes,
): SVGLineElement {
  return svgNode(document, 'line', { x1, y1, x2, y2, stroke, ...attributes });
}

export function path(
  document: Document,
  d: string,
  fill: string,
  attributes?: Attributes,
): SVGPathElement {
  return svgNode(document, 'path', { d, fill, ...attributes });
}
