/*
 * Composes sample slides as SVG text. `sampleSlide` picks an entry of `SLIDES` by index, places
 * its figure and detail, draws a panel and hands the panel's inner box to the entry's chart, which
 * returns markup for that box. Colours and corner radii come from the style, so one chart serves
 * every style.
 */
import { times, type Style } from './styles.ts';

// The pictures serve all six languages, so they hold figures and no words.

type Box = { x: number; y: number; w: number; h: number };
type Chart = (box: Box, style: Style) => string;

/**
 * The content goes in unescaped, so it must not hold `<` or `&`.
 */
const text = (x: number, y: number, size: number, fill: string, content: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${more}>${content}</text>`;

/**
 * The radius is capped at half the shorter side: 34 on a row 36 high becomes 18, which gives round
 * ends.
 */
const bar = ({ x, y, w, h }: Box, { radius, accent }: Style, opacity: number) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${Math.min(radius, w / 2, h / 2)}" fill="${accent}" opacity="${opacity}"/>`;

const trend: Chart = ({ x, y, w, h }, { accent }) => {
  const points = [0.2, 0.34, 0.28, 0.52, 0.46, 0.74, 0.95].map(
    (value, i) => [x + (w * i) / 6, y + h * (1 - value)] as const,
  );
  // Each point turns into `x,y` when joined, so this reads `Mx,yLx,y` and so on. The filled shape
  // continues from it down to the box's bottom and back to its left edge.
  const line = `M${points.join('L')}`;
  return (
    `<path d="${line}V${y + h}H${x}z" fill="${accent}" opacity=".2"/><path d="${line}" fill="none" stroke="${accent}" stroke-width="7" stroke-linejoin="round"/>` +
    points.map(([cx, cy]) => `<circle cx="${cx}" cy="${cy}" r="8" fill="${accent}"/>`).join('')
  );
};

const columns: Chart = ({ x, y, w, h }, style) =>
  [0.42, 0.5, 0.47, 0.62, 0.8, 1, 0.72]
    .map((value, i) => {
      // A column takes a seventh of the width, less 4 on either side. The lowest 30 of the height
      // stay free for the labels 10 to 16, the days in this slide's detail.
      const column = {
        x: x + (w * i) / 7 + 4,
        y: y + (h - 30) * (1 - value),
        w: w / 7 - 8,
        h: (h - 30) * value,
      };
      return (
        bar(column, style, value === 1 ? 1 : 0.4) +
        text(
          column.x + column.w / 2,
          y + h,
          17,
          style.muted,
          String(i + 10),
          'text-anchor="middle"',
        )
      );
    })
    .join('');

const ranking: Chart = ({ x, y, w, h }, style) =>
  [612, 498, 398, 274, 190]
    .map((value, i) => {
      // The largest value, 612, fills the width less 70, which is kept for the numbers at the
      // right. With h = 244 each row has 48.8, so its bar starts 6.4 below the row's top.
      const row = { x, y: y + (h * i) / 5 + (h / 5 - 36) / 2, w: ((w - 70) * value) / 612, h: 36 };
      return (
        bar(row, style, 1 - i * 0.17) +
        text(x + w, row.y + 27, 24, style.ink, String(value), 'text-anchor="end"')
      );
    })
    .join('');

const ring: Chart = ({ x, y, w, h }, { accent, ink }) => {
  // Half of the 40 wide stroke lies outside the radius, so taking off 22 leaves 2 to spare.
  const [cx, cy, r] = [x + w / 2, y + h / 2, Math.min(w, h) / 2 - 22];
  // Index 0 is the pale full circle, index 1 the 68% drawn over it. With r = 100 that dash is
  // about 427 of 628 long, and the gap of 9999 keeps a second dash from appearing. The rotation
  // moves the start from the right to the top.
  const arc = (i: number) =>
    `<circle cx="${cx}" cy="${cy}" r="${r}" fill="none" stroke="${accent}" stroke-width="40" opacity="${i ? 1 : 0.25}" stroke-dasharray="${2 * Math.PI * r * (i ? 0.68 : 1)} 9999" transform="rotate(-90 ${cx} ${cy})"/>`;
  return times(2, arc) + text(cx, cy + 20, 58, ink, '68%', 'text-anchor="middle"');
};

export const SLIDES = [
  { figure: '+13,7%', detail: '8 940 000 ₸', chart: trend },
  { figure: '2 084', detail: '10.03 – 16.03', chart: columns },
  { figure: '4 350 ₸', detail: '+6,2%', chart: ranking },
  { figure: '104%', detail: '37 600 000 ₸', chart: ring },
] as const;

/** One sample slide as an SVG document: the figure above its chart, or beside it on a wide slide. */
export function sampleSlide(
  style: Style,
  index: 0 | 1 | 2 | 3,
  width: number,
  height: number,
): string {
  const { figure, detail, chart } = SLIDES[index];
  const wide = width > height;
  const top = wide ? 245 : height * 0.2 + 70;
  // The wide numbers are fixed and fit 800 by 450. At 450 by 800 `top` is 230 and the panel runs
  // from 326 to 746, which is 54 above the bottom.
  const panel = wide
    ? { x: 410, y: 108, w: 354, h: 296 }
    : { x: 36, y: top + 96, w: width - 72, h: height - top - 150 };
  const inside = { x: panel.x + 26, y: panel.y + 28, w: panel.w - 52, h: panel.h - 52 };
  // SVG paints in document order, so the decor lies under the texts, the panel and the chart.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="Golos Text" font-weight="${style.weight}">
    <rect width="${width}" height="${height}" fill="${style.background}"/>${style.decor(width, height)}
    ${text(38, 58, 21, style.ink, `PELMORA · 0${index + 1}`, 'letter-spacing="2"')}
    ${text(34, top, 92, style.ink, figure, 'letter-spacing="-3"')}${text(38, top + 52, 32, style.muted, detail)}
    <rect x="${panel.x}" y="${panel.y}" width="${panel.w}" height="${panel.h}" rx="${style.radius}" ${style.panel}/>${chart(inside, style)}
  </svg>`;
}
