import { distanceTo, hasOwnText, isSeen, textOf } from './elementText';

const NEVER_A_HEADING =
  'table, button, [data-pelmora-metric-id], [data-pelmora-chart-mark], [role="tab"], [role="tooltip"]';

/** Kept between questions: reading every element's computed style is slow. */
let headings: Element[] | null = null;
window.addEventListener('load', () => {
  headings = null;
});

function isHeading(element: Element): boolean {
  if (element.childElementCount > 0 || !hasOwnText(element) || element.closest(NEVER_A_HEADING))
    return false;
  const { length } = textOf(element);
  if (length < 3 || length > 48) return false;
  const { fontWeight, fontSize } = getComputedStyle(element);
  return Number(fontWeight) >= 600 && Number.parseFloat(fontSize) >= 15;
}

/** The heading above a point. A monitor frame has columns, and a heading of another column is never taken. */
export function headingAbove(x: number, y: number, frame: DOMRect | null): Element | null {
  headings ??= [...document.body.querySelectorAll('h1, h2, h3, h4, div, span, p')].filter(
    isHeading,
  );
  let best: Element | null = null;
  let bestScore = Infinity;
  for (const heading of headings) {
    const box = heading.getBoundingClientRect();
    if (box.top > y + 4 || !isSeen(heading)) continue;
    const across = distanceTo(x, box.left, box.right);
    const down = Math.max(0, y - box.bottom);
    if (frame && (across > frame.width * 0.02 || down > frame.height * 0.4)) continue;
    const score = frame ? down + 3 * across : -box.top;
    if (score < bestScore) [best, bestScore] = [heading, score];
  }
  return best;
}
