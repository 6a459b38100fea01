/** An element that the page has built itself, so its absence is a bug. */
export function find(selector: string, within: ParentNode = document): HTMLElement {
  const element = within.querySelector<HTMLElement>(selector);
  if (!element) throw new Error(`No element matches ${selector}`);
  return element;
}

export const findAll = (selector: string, within: ParentNode = document) => [
  ...within.querySelectorAll<HTMLElement>(selector),
];

export function append(parent: Element, markup: string): HTMLElement {
  parent.insertAdjacentHTML('beforeend', markup);
  return parent.lastElementChild as HTMLElement;
}

export const each = <T>(items: readonly T[], markup: (item: T, index: number) => string) =>
  items.map(markup).join('');

/** Runs once what was just changed has been painted. */
export const afterPaint = (then: () => void) =>
  void requestAnimationFrame(() => requestAnimationFrame(then));

/** Hides a `.swapping` element at once, and lets it rise into view with its new content. */
export function reveal(element: HTMLElement): void {
  element.classList.add('concealed');
  afterPaint(() => element.classList.remove('concealed'));
}
