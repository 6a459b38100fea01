import { svgNode } from './nodes';

/** The width of a label, never less than its characters need at the very least. */
export function measureSvgText(
  document: Document,
  svg: SVGElement,
  text: string,
  weight = 600,
): number {
  return Math.max(surfaceLength(document, svg, text, weight), text.length * 6.4);
}

function surfaceLength(document: Document, svg: SVGElement, text: string, weight: number): number {
  if (typeof SVGTextContentElement === 'undefined') return text.length * 7.2;
  // Outside the page a text has no length; asking anyway would cost an element for each try.
  if (!svg.isConnected) return 0;
  const probe = svgNode(
    document,
    'text',
    { x: -10000, y: -10000, 'font-size': 12, 'font-weight': weight, visibility: 'hidden' },
    text,
  );
  svg.append(probe);
  const length = probe.getComputedTextLength();
  probe.remove();
  return length;
}

export type FittedText = { text: string; width: number };

/** The text, cut with "…" where it is wider than `maxWidth`, and how wide it came out. */
export function fitMeasuredTextSized(
  document: Document,
  svg: SVGElement,
  text: string,
  maxWidth: number,
  weight = 600,
): FittedText {
  let fitted = text;
  let width = measureSvgText(document, svg, text, weight);
  for (let length = text.length - 1; width > maxWidth && length > 0; length -= 1) {
    // Half an emoji would show as a broken character.
    fitted = `${text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')}…`;
    width = measureSvgText(document, svg, fitted, weight);
  }
  return { text: fitted, width };
}

export function fitMeasuredText(
  document: Document,
  svg: SVGElement,
  text: string,
  maxWidth: number,
  weight = 600,
): string {
  return fitMeasuredTextSized(document, svg, text, maxWidth, weight).text;
}

export type Box = { left: number; right: number; top: number; bottom: number };

/** Whether the boxes come closer to each other than `margin`. */
export function boxesOverlap(a: Box, b: Box, margin = 0): boolean {
  return (
    a.left < b.right + margin &&
    a.right > b.left - margin &&
    a.top < b.bottom + margin &&
    a.bottom > b.top - margin
  );
}
