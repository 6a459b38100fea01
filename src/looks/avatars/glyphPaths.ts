/** Line drawings on a 24 × 24 grid. */

export function circle(cx: number, cy: number, r: number): string {
  // `circle(12, 12, 4)` gives `M8 12a4 4 0 1 0 8 0a4 4 0 1 0 -8 0z`.
  return ellipse(cx, cy, r, r);
}

function ellipse(cx: number, cy: number, rx: number, ry: number): string {
  // Starts at the leftmost point and goes round in two half arcs, because SVG draws nothing for an
  // arc that ends where it starts. The absolute `M` and the closing `z` let the result be joined
  // with other paths in one string.
  return `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;
}

/**
 * Three upright strokes from the base line at 19, shared by two icon names.
 */
const BARS = 'M6 19v-6M12 19V5M18 19v-9.5';
/**
 * The outline alone: each user adds a pupil with a radius that suits its stroke width.
 */
export const EYE_OUTLINE =
  'M2.8 12C5 7.9 8.2 5.8 12 5.8s7 2.1 9.2 6.2c-2.2 4.1-5.4 6.2-9.2 6.2S5 16.1 2.8 12z';

/** The glyphs that a suggested assignment may name as its icon. */
const ICON_GLYPHS = {
  report: BARS,
  chart: BARS,
  spark:
    'M12 3.5c.8 5 3.5 7.7 8.5 8.5-5 .8-7.7 3.5-8.5 8.5-.8-5-3.5-7.7-8.5-8.5 5-.8 7.7-3.5 8.5-8.5z',
  wave: 'M3 12h4l2.6-6.5 4.6 13.5 2.6-7H21',
  flag: 'M6 21V4h12.5l-3 4.5 3 4.5H6',
  eye: EYE_OUTLINE + circle(12, 12, 2.8),
  bolt: 'M13.5 3L5.5 13.5h5.7L10.5 21l8-10.5h-5.7z',
  bell: 'M5 17h14l-1.6-2.4v-4.2a5.4 5.4 0 0 0-10.8 0v4.2zM10.3 20.2h3.4',
  shield: 'M12 3.3l7 2.6v5.6c0 4.3-2.8 7.5-7 9.2-4.2-1.7-7-4.9-7-9.2V5.9z',
  star: 'M12 3.7l2.6 5.4 5.9.8-4.3 4.1 1.1 5.9L12 17l-5.3 2.9L7.8 14 3.5 9.9l5.9-.8z',
  target: circle(12, 12, 8) + circle(12, 12, 3.5),
  dish: 'M3 17.5h18M4.8 17.5v-1.3a7.2 7.2 0 0 1 14.4 0v1.3M12 9V6.5M10.3 6.5h3.4',
  sun: `${circle(12, 12, 4)}M12 3v2M12 19v2M3 12h2M19 12h2M5.6 5.6L7 7M17 17l1.4 1.4M5.6 18.4L7 17M17 7l1.4-1.4`,
  pie: 'M11 5.5a7.5 7.5 0 1 0 7.5 7.5H11zM14 3.5a6.5 6.5 0 0 1 6.5 6.5H14z',
};

/**
 * Adds glyphs that can be drawn but are not accepted as an assignment's icon: `pause` passes
 * `isAgentGlyphName` and fails `isAgentIconName`.
 */
export const GLYPH_PATHS = {
  ...ICON_GLYPHS,
  pause: 'M9 6v12M15 6v12',
  trend: 'M3.5 17l5.5-5.5 3.8 3.5 7.7-8M15.5 7h5v5',
  box: 'M12 3.3l7.8 4.2v9L12 20.7l-7.8-4.2v-9zM4.2 7.5l7.8 4.2 7.8-4.2M12 11.7v9',
  user: `${circle(12, 8, 3.5)}M5 20c.6-3.6 3.3-5.5 7-5.5s6.4 1.9 7 5.5`,
  coins: `${ellipse(12, 8, 8, 3)}M4 8v4c0 1.7 3.6 3 8 3s8-1.3 8-3V8M4 12v4c0 1.7 3.6 3 8 3s8-1.3 8-3v-4`,
  data: `${ellipse(12, 5.8, 6.5, 2.4)}M5.5 5.8v12.4c0 1.3 2.9 2.4 6.5 2.4s6.5-1.1 6.5-2.4V5.8M5.5 12c0 1.3 2.9 2.4 6.5 2.4s6.5-1.1 6.5-2.4`,
  insert: 'M17 17L7 7M7 15V7h8',
  down: 'M6.5 9.5L12 15l5.5-5.5',
};

export type AgentGlyphName = keyof typeof GLYPH_PATHS;

export function isAgentIconName(value: unknown): value is keyof typeof ICON_GLYPHS {
  // `Object.hasOwn` keeps out inherited names such as `toString`, which `in` would accept.
  return typeof value === 'string' && Object.hasOwn(ICON_GLYPHS, value);
}

export function isAgentGlyphName(value: unknown): value is AgentGlyphName {
  return typeof value === 'string' && Object.hasOwn(GLYPH_PATHS, value);
}
