export const clean = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ').trim();

/** The rendered text; SVG elements have only the raw one. */
export const textOf = (element: Element | null) =>
  clean((element as HTMLElement | null)?.innerText ?? element?.textContent);

export function hasOwnText(element: Element): boolean {
  return [...element.childNodes].some(
    (node) => node.nodeType === Node.TEXT_NODE && clean(node.textContent),
  );
}

/** How far a value lies outside a range. */
export const distanceTo = (value: number, from: number, to: number) =>
  Math.max(from - value, 0, value - to);
