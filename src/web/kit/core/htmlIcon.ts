/*
 * Builds small inline SVG icons from a table of path data. A name is looked up among the table's
 * own keys, and its path is put into an `svg` element that carries the stroke settings for the
 * whole family. The icon takes its colour from the surrounding text and is hidden from screen
 * readers.
 */
import { svgNode } from './nodes';

/** Line icons of one family: a 24-unit box, strokes of one width, open shapes and round ends. */
const ICONS = {
  money: 'M3 6.5h18v11H3zM12 9.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5M6.5 12h0M17.5 12h0',
  receipt: 'M5.5 3v18l2.2-1.6L9.8 21l2.2-1.6 2.2 1.6 2.1-1.6 2.2 1.6V3zM9 8h6M9 12h6',
  users:
    'M9 4.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7M2.5 20c0-3.4 2.9-5.5 6.5-5.5s6.5 2.1 6.5 5.5M16 4.8a3.5 3.5 0 0 1 0 6.4M18 14.9c2.1.8 3.5 2.6 3.5 5.1',
  clock: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18M12 7v5l3.5 2',
  dining: 'M7.5 3v18M4.5 3v4.5a3 3 0 0 0 6 0V3M17 21V3c-2.5 1.5-3.5 4.5-3.5 7.5 0 2 1.2 3 3.5 3',
  delivery:
    'M2.5 5.5h11.5v11H2.5zM14 9.5h4l3.5 3.5v3.5H14M7 15a2 2 0 1 0 0 4 2 2 0 0 0 0-4M17.5 15a2 2 0 1 0 0 4 2 2 0 0 0 0-4',
  pickup: 'M5 8h14l1 13H4zM8.5 11V7a3.5 3.5 0 0 1 7 0v4',
  aggregator: 'M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z',
  menu: 'M4 6h16M4 12h16M4 18h10',
  cohort: 'M3.5 4.5h17v15h-17zM3.5 9.5h17M3.5 14.5h17M9.2 4.5v15M14.8 4.5v15',
  alert: 'M12 3.5 2.5 20h19zM12 10v4.5M12 17.2h0',
  target:
    'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18M12 7.5a4.5 4.5 0 1 0 0 9 4.5 4.5 0 0 0 0-9M12 11.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1',
  review: 'M4 4.5h16v12h-8.5L7 20.5v-4H4zM8 8.8h8M8 12.2h5',
  trend: 'M3 17.5l6-6 4 4 8-8.5M15.5 7H21v5.5',
  inventory: 'M12 3l8.5 4.5v9L12 21l-8.5-4.5v-9zM3.5 7.5 12 12l8.5-4.5M12 12v9',
  margin:
    'M18.5 5.5l-13 13M7 4.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5M17 14.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5',
};

export function isIconName(name: unknown): name is keyof typeof ICONS {
  // `hasOwn` keeps out inherited names such as "constructor", which `in` would accept.
  return typeof name === 'string' && Object.hasOwn(ICONS, name);
}

/** The named icon, as high as its line of text. */
export function htmlIcon(document: Document, name: string): SVGSVGElement {
  // The 24-unit box is shown at 14 pixels, so a stroke of 1.8 comes out about 1 pixel wide. Round
  // caps are also what makes the zero-length `h0` segments visible as dots.
  const icon = svgNode(document, 'svg', {
    viewBox: '0 0 24 24',
    width: 14,
    height: 14,
    fill: 'none',
    stroke: 'currentColor',
    'stroke-width': 1.8,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    'aria-hidden': 'true',
    'data-pelmora-tooltip-icon': name,
  });
  // An unknown name draws the alert icon, while the attribute above still carries the name as
  // given.
  icon.append(svgNode(document, 'path', { d: ICONS[isIconName(name) ? name : 'alert'] }));
  return icon;
}
