/*
 * Keeps one DOM node per label key and matches them to the list given on each frame. show removes
 * nodes whose key is gone, refills those whose content changed and moves all the rest by transform
 * alone. covers tests a point against the boxes as the last show left them.
 */
import { SPRITE_URI, spritePosition } from '../atlas';

export type Point = { x: number; y: number };

/** A tag, bubble or card above a point. Its texts are other members' words: they go in as text, never as markup. */
export type Label = {
  key: string;
  className: string;
  at: Point;
  icon?: string;
  b?: string;
  span?: string;
  em?: string;
};

const TEXT_TAGS = ['b', 'span', 'em'] as const;
const EDGE = 6;

/** The layer of labels over the canvas. */
export function createOverlay(stage: HTMLElement) {
  const layer = stage.appendChild(
    Object.assign(document.createElement('div'), { className: 'labels' }),
  );
  layer.style.setProperty('--sprite', `url(${SPRITE_URI})`);
  // half is half the node's width in pixels, kept so that clamping needs no layout read on each
  // frame.
  const shown = new Map<string, { node: HTMLElement; content: string; half: number }>();

  function fill(node: HTMLElement, label: Label) {
    node.className = label.className;
    node.replaceChildren();
    if (label.icon)
      node.appendChild(document.createElement('i')).style.backgroundPosition = spritePosition(
        label.icon,
      );
    for (const tag of TEXT_TAGS) {
      if (label[tag]) node.appendChild(document.createElement(tag)).textContent = label[tag];
    }
  }

  /** Shows exactly these labels, touching only what has changed. */
  function show(labels: readonly Label[]) {
    for (const [key, { node }] of shown) {
      if (labels.some((label) => label.key === key)) continue;
      node.remove();
      shown.delete(key);
    }
    for (const label of labels) {
      const held = shown.get(label.key) ?? {
        node: layer.appendChild(document.createElement('div')),
        content: '',
        half: 0,
      };
      shown.set(label.key, held);
      // The position is blanked out, so a label that merely moves is not rebuilt.
      const content = JSON.stringify({ ...label, at: null });
      if (held.content !== content) {
        fill(held.node, label);
        // The width can only be measured after fill has set the class and the texts.
        Object.assign(held, { content, half: held.node.offsetWidth / 2 });
      }
      const { x, y } = label.at;
      const inView = x > 0 && x < window.innerWidth;
      // Keeps a visible label whole: with half 60, an x of 20 becomes 66. A point off the page is
      // left alone, so its label slides out instead of sticking to the edge.
      const left = inView
        ? Math.min(Math.max(x, held.half + EDGE), window.innerWidth - held.half - EDGE)
        : x;
      held.node.style.transform = `translate(${left.toFixed(1)}px, ${y.toFixed(1)}px) translate(-50%, -100%)`;
    }
  }

  function covers(key: string, { x, y }: Point): boolean {
    const box = shown.get(key)?.node.getBoundingClientRect();
    return !!box && x >= box.left && x <= box.right && y >= box.top && y <= box.bottom;
  }

  return { show, covers };
}
