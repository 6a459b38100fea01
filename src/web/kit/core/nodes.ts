export type Attributes = Readonly<Record<string, string | number>>;

export function svgNode<Tag extends keyof SVGElementTagNameMap>(
  document: Document,
  tag: Tag,
  attributes: Attributes = {},
  text?: string,
): SVGElementTagNameMap[Tag] {
  return filled(document.createElementNS('http://www.w3.org/2000/svg', tag), attributes, text);
}

export function htmlNode<Tag extends keyof HTMLElementTagNameMap>(
  document: Document,
  tag: Tag,
  attributes: Attributes = {},
  text?: string,
): HTMLElementTagNameMap[Tag] {
  return filled(document.createElement(tag), attributes, text);
}

function filled<Node extends Element>(node: Node, attributes: Attributes, text?: string): Node {
  for (const name in attributes) node.setAttribute(name, String(attributes[name]));
  if (text !== undefined) node.textContent = text;
  return node;
}

/** A label inside a drawing, 12 units high like every other one. */
export function svgText(
  document: Document,
  text: string,
  x: number,
  y: number,
  fill: string,
  attributes: Attributes = {},
): SVGTextElement {
  return svgNode(document, 'text', { x, y, fill, 'font-size': 12, ...attributes }, text);
}

/** Binds the element to a datum: tooltips and the keyboard find it by these attributes alone. */
export function mark<Node extends Element>(node: Node, index: number, seriesId?: string): Node {
  return filled(node, {
    'data-pelmora-chart-mark': '',
    'data-pelmora-index': index,
    ...(seriesId !== undefined && { 'data-pelmora-series': seriesId }),
  });
}
