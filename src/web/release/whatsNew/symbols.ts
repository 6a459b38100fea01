/**
 * Draws the symbols behind a slide as one string of HTML. `floatingSymbols` divides an area around
 * the centre into a grid, puts one symbol at a random spot in each cell and passes its path, size
 * and timing to the styles as custom properties. The random numbers come from a small seeded
 * generator, so their sequence depends on how often and in what order it is called.
 */
const line = (path: string) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>`;
const solid = (path: string) => `<path d="${path}"/>`;
/**
 * A circle of radius 9.5 around 12,12, to which the clock and the check add their own strokes.
 */
const RING = 'M2.5 12a9.5 9.5 0 1 0 19 0 9.5 9.5 0 0 0-19 0';

const GLYPHS = {
  dot: '<circle cx="12" cy="12" r="12"/>',
  spark: solid('M12 0q1.6 10.4 12 12-10.4 1.6-12 12Q10.4 13.6 0 12 10.4 10.4 12 0'),
  bubble: solid(
    'M8 3h8a6 6 0 0 1 6 6v3a6 6 0 0 1-6 6h-4l-6 4.5v-4.8A6 6 0 0 1 2 12V9a6 6 0 0 1 6-6',
  ),
  pulse: line('M1.5 13H6l3-8 5.5 14 3-8 1 2h4'),
  bell: solid('M12 2a7 7 0 0 1 7 7v5l2.5 4h-19L5 14V9a7 7 0 0 1 7-7M9 20h6a3 3 0 0 1-6 0'),
  clock: line(`${RING}M12 7v5l3.5 2`),
  equaliser: line('M3 10v4M7.5 6v12M12 2.5v19M16.5 7v10M21 10v4'),
  note: solid('M11 2q2 4 8 4.5V11q-3.5-.3-5.6-2v8.5A4.7 4.7 0 1 1 11 13.4z'),
  play: solid('M5 4.5q0-2.6 2.3-1.3l13 7.5q2.2 1.3 0 2.6l-13 7.5Q5 22.1 5 19.5z'),
  check: line(`${RING}M8 12.3l2.8 2.7 5.2-5.6`),
  bookmark: solid('M7 2h10a2.5 2.5 0 0 1 2.5 2.5V22L12 17l-7.5 5V4.5A2.5 2.5 0 0 1 7 2'),
};

export type SymbolKind = keyof typeof GLYPHS;

const COLUMNS = 7;
const ROWS = 9;
const MODULUS = 2 ** 31 - 1;

/** The symbols that drift behind a slide's phone. Seeded, so that a slide always looks the same. */
export function floatingSymbols(kinds: SymbolKind[], slide: number): string {
  // The seed must not be 0, or the state would stay 0 for good. Slide 0 starts from 7 and slide 1
  // from 138.
  let state = 7 + 131 * slide;
  const between = (from: number, to: number) => {
    // The product stays below 2 ** 53, so the remainder is exact. An extra call anywhere changes
    // all the values drawn after it.
    state = (state * 16807) % MODULUS;
    return from + ((to - from) * (state - 1)) / (MODULUS - 1);
  };
  const px = (length: number) => `${Math.round(length)}px`;

  return Array.from({ length: COLUMNS * ROWS }, (_, cell) => {
    // Column 0 gives x from about -206 to -163, measured from the centre. The margins of 0.15 keep
    // symbols of neighbouring cells from starting at the same spot.
    const x = (((cell % COLUMNS) + between(0.15, 0.85)) / COLUMNS - 0.5) * 430;
    const y = ((Math.floor(cell / COLUMNS) + between(0.15, 0.85)) / ROWS - 0.5) * 600;
    // Both coordinates grow by this factor, so a symbol moves straight away from the centre: at
    // 1.2, x goes from -200 to -240.
    const drift = between(1.12, 1.34);
    // `between` stays below its upper end, so the index is in range; the dot is for an empty list.
    const kind = kinds[Math.floor(between(0, kinds.length))] ?? 'dot';
    const size = kind === 'dot' ? between(4, 7) : between(10, 21);
    const period = between(10, 20);
    // The delay is negative, at most one period back, which makes a CSS animation begin partway
    // through.
    const style = [
      `--from:${px(x)},${px(y)}`,
      `--to:${px(x * drift)},${px(y * drift)}`,
      `--size:${size.toFixed(1)}px`,
      `--period:${period.toFixed(1)}s`,
      `--opacity:${between(0.3, 0.66).toFixed(2)}`,
      `--delay:${(-between(0, period)).toFixed(1)}s`,
      `--first-turn:${Math.round(between(-25, 25))}deg`,
      `--last-turn:${Math.round(between(-35, 35))}deg`,
    ].join(';');
    // Wrapped: browsers animate an HTML element on the compositor, but not always an SVG one.
    return `<i class="symbol" style="${style}"><svg viewBox="0 0 24 24" fill="#fff">${GLYPHS[kind]}</svg></i>`;
  }).join('');
}
