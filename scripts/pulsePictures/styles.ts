/*
 * Extends the deck themes with what the sample slides need: a corner radius, a font weight, the
 * panel's attributes and a function that draws decor for the slide's size. Each style spreads its
 * deck theme first and adds its own fields to it. Shapes repeated along a side have fixed counts
 * that cover a length of 800, and on a shorter side the canvas cuts off the rest.
 */
import { DECK_THEMES, type DeckTheme } from '../../service/decks/deck.ts';

export type Style = DeckTheme & {
  /** Of bars and panels. */
  radius: number;
  weight: 400 | 600;
  /** SVG attributes of the panel behind a chart. */
  panel: string;
  /** What lies between the background and the content. */
  decor(width: number, height: number): string;
};

export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * The id must be unique within a slide, because `url(#id)` finds the gradient by it. The colour
 * fades to nothing at the circle's rim.
 */
const glow = (id: string, x: number, y: number, r: number, color: string) =>
  `<radialGradient id="${id}"><stop stop-color="${color}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient><circle cx="${x}" cy="${y}" r="${r}" fill="url(#${id})"/>`;

export const STYLES = {
  poster: {
    ...DECK_THEMES.poster,
    radius: 0,
    weight: 600,
    panel: 'fill="#fff8dc" stroke="#14110f" stroke-width="5"',
    // The marks start 20 left of the edge and follow every 40, so the last of the 24 begins at
    // 900.
    decor: (w, h) =>
      `<circle cx="${w}" cy="0" r="125" fill="#e5301c"/>` +
      times(24, (i) => `<path d="M${i * 40 - 20} ${h}l20-22h20l-20 22z" fill="#14110f"/>`),
  },
  aurora: {
    ...DECK_THEMES.aurora,
    radius: 22,
    weight: 600,
    panel: 'fill="#fff" fill-opacity=".08" stroke="#fff" stroke-opacity=".2"',
    // The third glow moves with the height: at 450 by 800 its centre is at (450, 640).
    decor: (w, h) =>
      glow('a', w, 0, 480, '#6b4df5') +
      glow('b', 0, h, 420, '#139c9c') +
      glow('c', w, h * 0.8, 260, '#a23b9e'),
  },
  lime: {
    ...DECK_THEMES.lime,
    radius: 4,
    weight: 600,
    panel: 'fill="#22262a"',
    // One index draws both a vertical and a horizontal line, the last at 750. The bar comes after
    // them to cover the grid at the left edge.
    decor: (w, h) =>
      times(16, (i) => `<path d="M${i * 50} 0V${h}M0 ${i * 50}H${w}" stroke="#25292d"/>`) +
      `<rect width="10" height="${h}" fill="#c6f432"/>`,
  },
  paper: {
    ...DECK_THEMES.paper,
    radius: 2,
    weight: 400,
    panel: 'fill="#fffdf8" stroke="#d9d2c0"',
    // The first rule is at 12 and the last at 27 × 30 + 12 = 822.
    decor: (w, h) =>
      times(28, (i) => `<path d="M0 ${i * 30 + 12}H${w}" stroke="#e8e2d2"/>`) +
      `<path d="M20 0V${h}M24 0V${h}" stroke="#e3a184"/>`,
  },
  pastel: {
    ...DECK_THEMES.pastel,
    radius: 34,
    weight: 600,
    panel: 'fill="#fff" fill-opacity=".85"',
    decor: (w, h) =>
      `<circle cx="${w - 30}" cy="50" r="150" fill="#cfe0ff"/><circle cx="20" cy="${h - 30}" r="190" fill="#d3f3e3"/><circle cx="${w}" cy="${h * 0.7}" r="110" fill="#ffe2c4"/>`,
  },
  terracotta: {
    ...DECK_THEMES.terracotta,
    radius: 14,
    weight: 400,
    panel: 'fill="#8c3a1d"',
    // The rings' radii grow from 36 to 172 in steps of 34, which leaves gaps of 18 between strokes
    // of 16.
    decor: (w, h) =>
      times(
        5,
        (i) =>
          `<circle cx="${w - 20}" cy="20" r="${36 + i * 34}" fill="none" stroke="#cb6c42" stroke-width="16"/>`,
      ) + times(20, (i) => `<circle cx="${i * 44}" cy="${h}" r="20" fill="#e9b384"/>`),
  },
  mono: {
    ...DECK_THEMES.mono,
    radius: 0,
    weight: 400,
    panel: 'fill="none" stroke="#0a0a0a" stroke-width="1.5"',
    // The small square ends 36 from the right edge, as the panel does at 450 by 800 and 800 by
    // 450.
    decor: (w, h) =>
      `<path d="M0 84H${w}M0 ${h - 18}H${w}" stroke="#0a0a0a" stroke-width="1.5"/><rect x="${w - 62}" y="36" width="26" height="26" fill="#0a0a0a"/>`,
  },
} satisfies Record<string, Style>;
