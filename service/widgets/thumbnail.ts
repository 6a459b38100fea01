/*
 * Turns a card into a PNG in two steps. `essenceOf` flattens the card to one string and picks out
 * by pattern its figure, chart kind and numbers; `drawThumbnail` then lays them out as SVG and has
 * sharp rasterise it. The patterns follow the spelling of the cards' markup and JSON, so a change
 * there must be matched here.
 */
import type { KitCard } from './kitCard.ts';
import { html } from './markup.ts';
import type { Card } from './page.ts';

// The editor's library crops 28 px off the top and the bottom of a card, so nothing is drawn there.
const WIDTH = 358;
const HEIGHTS = { card: 290, full: 844 };

const DARK = { fill: '#182A96', ink: '#F4F6FF', faint: '#3A4BB0', accent: '#9DB0FF' };
const LIGHT = { fill: '#FFFFFF', ink: '#202949', faint: '#E5E8F2', accent: '#3F58F4' };

/** A sketch of a widget as a PNG, with its real title, figure and chart values. */
export async function drawThumbnail(
  title: string,
  card: Card | KitCard | null,
  size: 'card' | 'full',
) {
  const { dark, figure, values, kind } = essenceOf(card);
  const look = dark ? DARK : LIGHT;
  // The first row starts at 312, below the 290 of a card, so the rows show only at full size. The
  // last one ends at 760 + 30 = 790, clear of the bottom crop, which begins at 816.
  const rows = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((row) => {
    const y = 312 + row * 56;
    return html`<rect
        x="20"
        y="${y}"
        width="${90 + ((row * 37) % 70)}"
        height="12"
        rx="6"
        fill="${look.faint}"
      />
      <rect x="20" y="${y + 24}" width="318" height="6" rx="3" fill="${look.faint}" />
      <rect
        x="20"
        y="${y + 24}"
        width="${250 - row * 24}"
        height="6"
        rx="3"
        fill="${look.accent}"
      />`;
  });
  const picture = html`<svg
    xmlns="http://www.w3.org/2000/svg"
    width="${WIDTH}"
    height="${HEIGHTS[size]}"
  >
    <rect width="100%" height="100%" fill="${look.fill}" />
    <g font-family="sans-serif" font-weight="bold" fill="${look.ink}">
      <text x="20" y="52" font-size="17">${title}</text>
      <text x="20" y="96" font-size="34">${figure}</text>
    </g>
    ${/area|line/.test(kind) ? line(values, look.accent) : bars(values, look.accent)}${rows}
  </svg>`;
  // Loaded on first use: it is slow to load, and few runs ask for a thumbnail.
  const { default: sharp } = await import('sharp');
  // SVG is drawn at 72 dpi by default, so 144 doubles the pixels: 358 wide becomes 716.
  return sharp(Buffer.from(picture.text), { density: 144 }).png().toBuffer();
}

/** Reads what to sketch back out of the card's markup or blocks. */
function essenceOf(card: Card | KitCard | null) {
  // Only a kit card has `theme`. A null card gives an empty source, hence no figure and no bars.
  const isKit = card !== null && 'theme' in card;
  const source = isKit
    ? JSON.stringify(card)
    : [card?.summary, card?.picture, card?.details].map((part) => part?.text).join('');
  const figure = /(?:role="hero">|"value":\{"value":")([^<"]*)/.exec(source)?.[1] ?? '';
  // Takes the first field of each datum, without its sign: "values":{"now":1200,"before":900}
  // gives 1200. A null there is skipped.
  const charted = [...source.matchAll(/"values":\{"\w+":-?([\d.]+)/g)];
  const shares = [...source.matchAll(/(?:"progress":\{"value":|width:)([\d.]+)/g)];
  const found = charted.length > 0 ? charted : shares;
  const numbers = found.slice(0, 14).map(([, digits]) => Number(digits));
  // If all the numbers are 0, dividing by 1 keeps them at 0 instead of 0 / 0.
  const highest = Math.max(...numbers) || 1;
  return {
    dark: (isKit ? card.theme : card?.background)?.startsWith('aurora'),
    figure,
    values: numbers.map((value) => value / highest),
    kind: /"kind":"([\w-]+)"/.exec(source)?.[1] ?? '',
  };
}

/**
 * The foot of the chart stays above 262, where the crop of a card begins, and the tallest value
 * reaches 258 - 142 = 116, below the figure.
 */
const BASE = 258;
const RISE = 142;

function bars(values: number[], color: string) {
  // Each step includes a gap of 6: three values give steps of 108 and bars of 102, the last ending
  // at 338.
  const step = 324 / values.length;
  return values.map(
    (value, index) =>
      html`<rect
        x="${20 + index * step}"
        y="${BASE - value * RISE}"
        width="${step - 6}"
        height="${value * RISE}"
        rx="5"
        fill="${color}"
      />`,
  );
}

function line(values: number[], color: string) {
  // Points stand at both edges, so four values have three gaps of 106. The 1 avoids dividing by
  // zero for a single value.
  const step = 318 / Math.max(1, values.length - 1);
  const points = values
    .map((value, index) => `${20 + index * step},${BASE - value * RISE}`)
    .join(' ');
  return html`<polygon points="20,${BASE} ${points} 338,${BASE}" fill="${color}" opacity=".2" />
    <polyline
      points="${points}"
      fill="none"
      stroke="${color}"
      stroke-width="4"
      stroke-linejoin="round"
    />`;
}
