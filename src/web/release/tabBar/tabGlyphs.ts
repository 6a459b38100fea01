/*
 * Draws the tabs' icons as SVG strings in the current text colour. A table holds each icon's
 * displayed size, view box and drawing function, and `tabGlyph` wraps the drawing in its `svg`
 * element. Shapes are drawn anew on each call, because those with a cut-out need a mask id of
 * their own.
 */
import {
  BARS,
  BUBBLE,
  FRONT_BUBBLE,
  REAR_BUBBLE,
  SHOULDERS,
} from '../../../lib/pages/tabGlyphShapes';
import { each } from '../runtime/dom';

export type Tab = 'reports' | 'chat' | 'agent' | 'pulse' | 'profile';

/**
 * Counts up for as long as the page lives and is never reset, so that no two masks share an id.
 */
let lastMask = 0;

/** `shape` masked out of `content`. Each mask has its own id: one in a replaced screen must not be relied on. */
function cutOut(shape: string, content: string): string {
  const id = `cut-${(lastMask += 1)}`;
  // White keeps the content and black removes it. The mask covers 33 by 27 units, just enough for
  // the largest box, chat's 33 by 26.6; anything beyond it would be clipped.
  return `<mask id="${id}" maskUnits="userSpaceOnUse" x="0" y="0" width="33" height="27"><rect width="33" height="27" fill="#fff"/><g fill="#000">${shape}</g></mask><g mask="url(#${id})">${content}</g>`;
}

const OUTLINE = 'stroke="currentColor" stroke-width="2"';
const solid = (path: string) => `<path d="${path}" ${OUTLINE}/>`;

/** Chat and agent are only ever pictured as the active tab, the others never. */
const GLYPHS: Record<Tab, { size: [number, number]; box: string; draw(): string }> = {
  reports: {
    size: [25.7, 20.7],
    box: '26 21',
    // Bars grow upwards from y = 17.4: one of height 10 starts at 7.4. The line below them begins
    // at 19, which leaves a gap of 1.6.
    draw: () =>
      each(
        BARS,
        ({ x, height }) =>
          `<rect x="${x}" y="${17.4 - height}" width="4.8" height="${height}" rx="1.2"/>`,
      ) + '<rect y="19" width="26" height="2" rx="1"/>',
  },
  chat: {
    size: [32.3, 26],
    box: '33 26.6',
    // The front bubble is cut out of the rear one with a wider stroke than it is drawn with. The
    // cut reaches 2.5 units beyond the path and the drawn stroke 1, so a gap of 1.5 separates the
    // two.
    draw: () =>
      cutOut(`<path d="${FRONT_BUBBLE}" stroke="#000" stroke-width="5"/>`, solid(REAR_BUBBLE)) +
      solid(FRONT_BUBBLE),
  },
  agent: {
    size: [25.6, 24.4],
    box: '26 25',
    draw: () =>
      cutOut(
        each([7.8, 13, 18.2], (x) => `<circle cx="${x}" cy="10.2" r="1.7"/>`),
        solid(BUBBLE),
      ),
  },
  pulse: {
    size: [26.4, 20.6],
    box: '27 21',
    draw: () =>
      `<g fill="none" ${OUTLINE}><rect x="1" y="1" width="25" height="19" rx="3.6"/><path d="M1 11.5H7l2.2-5 4.3 9 3.2-7 1.6 3H26" stroke-width="1.8"/></g>`,
  },
  profile: {
    size: [23.4, 23.4],
    box: '24 24',
    draw: () =>
      `<circle cx="12" cy="12" r="11" fill="none" ${OUTLINE}/><circle cx="12" cy="9" r="4.2"/><path d="${SHOULDERS}"/>`,
  },
};

export function tabGlyph(tab: Tab): string {
  const {
    size: [width, height],
    box,
    draw,
  } = GLYPHS[tab];
  return `<svg width="${width}" height="${height}" viewBox="0 0 ${box}" fill="currentColor" stroke-linejoin="round">${draw()}</svg>`;
}
