/**
 * Measures the texts of a page as they are drawn, so that layout faults can be judged outside the
 * browser. `drawnTexts` walks the text nodes and has `measure` find their visible lines, cut edges
 * and broken words, then adds the placeholders of empty fields, which are no text nodes. Boxes are
 * in viewport pixels, so the result holds for the current scroll position. While the walk runs, a
 * temporary style sheet opens every element to hit testing, on which `isSeen` relies.
 */
export type Box = { left: number; top: number; right: number; bottom: number };

export type DrawnText = {
  text: string;
  /** Its lines that can be seen now: on the screen, and under nothing opaque. */
  lines: Box[];
  /** Ends in an ellipsis, or is a placeholder wider than its field. */
  truncated: boolean;
  /** Runs over an edge that hides the rest and can't be scrolled. */
  cutAtSide: boolean;
  /**
   * Runs more than 5 pixels over a top or bottom edge that hides the rest.
   */
  cutAtEnd: boolean;
  /** A word that was wrapped in its middle. */
  brokenWord: string | undefined;
};

/** Measures every rendered text and lists the accessible labels. Runs in the page, so it can import nothing. */
export function drawnTexts(): { texts: DrawnText[]; labels: string[] } {
  const SLACK = 2;
  const isRendered = (element: Element) =>
    element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
    element.getBoundingClientRect().width > SLACK;

  function rectsOf(node: Node, start = 0, end = node.textContent?.length ?? 0) {
    const range = document.createRange();
    range.setStart(node, start);
    range.setEnd(node, end);
    return [...range.getClientRects()].filter(({ width }) => width > 0.5);
  }

  // Tells whether an element covers what lies beneath it. `rgb(255, 255, 255)` has no alpha part
  // and counts as 1, while `rgba(0, 0, 0, 0.1)` gives 0.1 and covers nothing unless the element
  // has a picture or a backdrop filter.
  function hides(element: Element) {
    const { backgroundColor, backgroundImage, backdropFilter } = getComputedStyle(element);
    const alpha = Number(/^rgba\(.*, (.+)\)$/.exec(backgroundColor)?.[1] ?? 1);
    const isPicture = backgroundImage !== 'none' || element.matches('img, canvas, iframe, rect');
    return isRendered(element) && (alpha > 0.15 || isPicture || backdropFilter !== 'none');
  }

  // Probes the middle of the line alone. The stack runs from the topmost element down, so the
  // elements before `depth` lie above the text; a depth of -1 means that the point is off the
  // screen or clipped away.
  function isSeen(element: Element, { left, top, right, bottom }: Box) {
    const stack = document.elementsFromPoint((left + right) / 2, (top + bottom) / 2);
    const depth = stack.indexOf(element);
    return depth >= 0 && !stack.slice(0, depth).some(hides);
  }

  // Climbs from the element to the root. The first ancestor that scrolls on this axis ends the
  // search, as the rest can be reached there; one that hides its overflow is compared with the
  // text. With a box from 0 to 30, a text from 0 to 80 is cut, since 80 is more than 30 plus the
  // slack of 2.
  function isCut(element: Element, rects: Box[], axis: 'overflowX' | 'overflowY') {
    const [from, to] =
      axis === 'overflowX' ? (['left', 'right'] as const) : (['top', 'bottom'] as const);
    // A line's box is taller than its letters.
    const slack = axis === 'overflowX' ? SLACK : 5;
    for (let parent: Element | null = element; parent; parent = parent.parentElement) {
      const overflow = getComputedStyle(parent)[axis];
      if (overflow === 'auto' || overflow === 'scroll') return false;
      if (overflow === 'visible') continue;
      const box = parent.getBoundingClientRect();
      // Text that is wholly outside is a neighbouring page or a collapsed part.
      const inside = rects.filter((rect) => rect[to] > box[from] && rect[from] < box[to]);
      if (inside.length === 0) return false;
      if (rects.some((rect) => rect[from] < box[from] - slack || rect[to] > box[to] + slack))
        return true;
    }
    return false;
  }

  function isTruncated(element: Element): boolean {
    const { display, textOverflow, webkitLineClamp } = getComputedStyle(element);
    // `text-overflow` has no effect on an inline element and its `clientWidth` is 0, so the
    // nearest ancestor that isn't inline decides.
    if (display === 'inline' && element.parentElement) return isTruncated(element.parentElement);
    if (webkitLineClamp !== 'none') return element.scrollHeight > element.clientHeight + 5;
    return textOverflow === 'ellipsis' && element.scrollWidth > element.clientWidth;
  }

  function measure(node: Node, element: Element): DrawnText {
    const text = node.textContent ?? '';
    const rects = rectsOf(node);
    const truncated = isTruncated(element);
    const words = rects.length > 1 && !truncated ? [...text.matchAll(/\p{L}{4,}/gu)] : [];
    // A word in one piece has one rectangle. If it has a second that starts lower, the word was
    // split between lines, as "Настройки" is in a box 40 pixels wide.
    const broken = words.find(({ 0: word, index }) => {
      const [first, second] = rectsOf(node, index, index + word.length);
      return first && second && second.top > first.top + SLACK;
    });
    // The space at the end of a wrapped line may hang over the edge.
    const wordRects = () =>
      [...text.matchAll(/\S+/g)].flatMap(({ 0: word, index }) =>
        rectsOf(node, index, index + word.length),
      );
    // The rectangles of hidden text reach past the element. For a text 80 pixels wide in a box of
    // 30, the uncapped middle would be at 40, outside the box, and the line would count as unseen;
    // capped, it is at 15.
    const { right: edge } = element.getBoundingClientRect();
    return {
      text: text.trim(),
      lines: rects
        .map(({ left, top, right, bottom }) => ({
          left,
          top,
          bottom,
          right: Math.min(right, edge),
        }))
        .filter((line) => isSeen(element, line)),
      truncated,
      cutAtSide:
        !truncated &&
        isCut(element, rects, 'overflowX') &&
        isCut(element, wordRects(), 'overflowX'),
      cutAtEnd: !truncated && isCut(element, rects, 'overflowY'),
      brokenWord: broken?.[0],
    };
  }

  // Estimates the fit from the text's width on a canvas set to the field's font. The empty `lines`
  // keep placeholders out of the overlap check.
  function measurePlaceholder(field: HTMLInputElement | HTMLTextAreaElement): DrawnText {
    const style = getComputedStyle(field);
    const ruler = document.createElement('canvas').getContext('2d');
    if (ruler) ruler.font = `${style.fontWeight} ${style.fontSize} ${style.fontFamily}`;
    const room = field.clientWidth - parseFloat(style.paddingLeft) - parseFloat(style.paddingRight);
    // A line height of `normal` parses to NaN and falls back to 1.2 times the font size: 16 pixels
    // give 19.2, so a text area with 40 pixels of room counts as two rows.
    const lineHeight = parseFloat(style.lineHeight) || parseFloat(style.fontSize) * 1.2;
    const height =
      field.clientHeight - parseFloat(style.paddingTop) - parseFloat(style.paddingBottom);
    const rows = field.tagName === 'INPUT' ? 1 : Math.max(1, Math.round(height / lineHeight));
    const truncated = (ruler?.measureText(field.placeholder).width ?? 0) > room * rows + SLACK;
    const whole = { cutAtSide: false, cutAtEnd: false, brokenWord: undefined };
    return { text: field.placeholder, lines: [], truncated, ...whole };
  }

  // Hit testing skips what takes no touches, which is most text and many covers.
  const hitEverything = new CSSStyleSheet();
  // `:not(#_)` matches practically everything yet weighs as much as an id, so it outranks
  // `!important` rules that are written with classes.
  hitEverything.replaceSync(':not(#_) { pointer-events: auto !important }');
  document.adoptedStyleSheets.push(hitEverything);

  const texts: DrawnText[] = [];
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    const element = node.parentElement;
    if (element && node.textContent?.trim() && isRendered(element))
      texts.push(measure(node, element));
  }
  // Removes the last sheet, which is the one pushed above as long as nothing in between adds
  // another.
  document.adoptedStyleSheets.pop();

  const fields = document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('[placeholder]');
  const empty = [...fields].filter((field) => isRendered(field) && field.value === '');
  const labelled = [...document.querySelectorAll('[aria-label]')].filter(isRendered);
  return {
    texts: [...texts, ...empty.map(measurePlaceholder)],
    labels: labelled.map((element) => element.getAttribute('aria-label') ?? ''),
  };
}
