/*
 * Finds the text and figures that visibly lie in the zone. Text is measured line by line and
 * figures by their bounding box; both take the same path, first the overlap test and then the
 * visibility test. Nothing is cached, so a call after a layout change measures afresh.
 */
import type { Zone } from './zone';

/** Something that lies in the zone, with its visible right edge in the window and its top in the page. */
export type Collision = { element: Element; right: number; top: number };

const UNSEEN = 'script, style, .skel';
const FIGURES = 'button, svg, img, canvas, input, select, [role=img]';

/**
 * An element is listed once for each of its text nodes that reaches into the zone, so it can
 * appear twice.
 */
export function findCollisions(zone: Zone, root = contentOf()): Collision[] {
  const collisions: Collision[] = [];
  const add = (element: Element | null, boxes: Iterable<DOMRect>) => {
    const collision = element && firstInZone(element, boxes, zone);
    if (collision && !element.closest(UNSEEN) && isVisible(element)) collisions.push(collision);
  };
  for (const text of textsIn(root)) add(text.parentElement, lineBoxes(text));
  for (const figure of root.querySelectorAll(FIGURES))
    add(figure, [figure.getBoundingClientRect()]);
  return collisions;
}

export function textsIn(root: Element): Text[] {
  const texts: Text[] = [];
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) {
    const node = walker.currentNode;
    if (node instanceof Text && node.data.trim()) texts.push(node);
  }
  return texts;
}

export function lineBoxes(text: Text): DOMRectList {
  // A range yields a box for each line as drawn, while the parent's own box could span the full
  // width beside a short text.
  const range = document.createRange();
  range.selectNodeContents(text);
  return range.getClientRects();
}

/** Names an element in the report: its kind and the start of what it says. */
export function labelOf(element: Element): string {
  const name = element.getAttribute('class')?.trim().split(/\s+/)[0];
  const text = element.textContent?.trim().slice(0, 24) ?? '';
  return `${element.tagName.toLowerCase()}${name ? `.${name}` : ''}:${text}`;
}

function contentOf(): Element {
  return document.querySelector('.content') ?? document.body;
}

function firstInZone(element: Element, boxes: Iterable<DOMRect>, zone: Zone): Collision | null {
  for (const box of boxes) {
    // Client boxes move with scrolling and the zone doesn't: a box at 10 in a page scrolled by 300
    // has its top at 310.
    const top = box.top + scrollY;
    const bottom = box.bottom + scrollY;
    if (box.width <= 0 || box.height <= 0 || top >= zone.bottom || bottom <= zone.top) continue;
    const { left, right } = visibleSpan(element, box);
    if (right > left && left < zone.right && right > zone.left) return { element, right, top };
  }
  return null;
}

/** An ellipsised line reports its full width, so clip it to the window and its ancestors. */
function visibleSpan(element: Element, box: DOMRect): { left: number; right: number } {
  let left = Math.max(0, box.left);
  let right = Math.min(innerWidth, box.right);
  // The walk begins at the element itself, which may clip its own text. With a window of 390, a
  // line from 20 to 500 in an ellipsised frame that ends at 370 with 40 of padding counts as
  // ending at 330.
  for (let frame: Element | null = element; frame; frame = frame.parentElement) {
    const { overflowX, textOverflow, paddingRight } = getComputedStyle(frame);
    if (overflowX === 'visible') continue;
    const edges = frame.getBoundingClientRect();
    const ellipsis = textOverflow === 'ellipsis' ? Number.parseFloat(paddingRight) || 0 : 0;
    left = Math.max(left, edges.left);
    right = Math.min(right, edges.right - ellipsis);
  }
  return { left, right };
}

function isVisible(element: Element): boolean {
  const end = contentOf();
  // An ancestor's opacity or display doesn't show in the element's own computed style, so each one
  // up to the content root is asked.
  for (let part: Element | null = element; part && part !== end; part = part.parentElement) {
    const { display, visibility, opacity } = getComputedStyle(part);
    if (display === 'none' || visibility === 'hidden' || Number(opacity) === 0) return false;
    if (part.hasAttribute('hidden') || part.getAttribute('aria-hidden') === 'true') return false;
  }
  return true;
}
