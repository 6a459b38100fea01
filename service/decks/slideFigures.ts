/*
 * Draws the figure of a slide as SVG markup inside a given box, in the colours of the theme.
 * `drawFigure` picks the drawing by kind; metrics, rankings and steps share `rows` for stacking,
 * while columns divide the width themselves. The parts carry an order that staggers their entrance
 * in a story. The functions only build strings, and coordinates are those of the box they are
 * given.
 */
import type { Amount, DeckTheme, SlideFigure } from './deck.ts';
import { entering, paragraph, text, type Box } from './svgText.ts';

type ItemsOf<Kind> = Extract<SlideFigure, { kind: Kind }>['items'];

/**
 * The last return has no test: only steps are left there, so a new kind with other items fails to
 * compile until it gets its own branch.
 */
export function drawFigure(figure: SlideFigure, box: Box, theme: DeckTheme): string {
  if (figure.kind === 'metrics') return metrics(figure.items, box, theme);
  if (figure.kind === 'columns') return columns(figure.items, box, theme);
  if (figure.kind === 'ranking') return ranking(figure.items, box, theme);
  return steps(figure.items, box, theme);
}

const rect = ({ x, y, width, height }: Box, radius: number, fill: string, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" fill-opacity="${opacity}"/>`;

/** Draws each item into its own row of the box. */
function rows<Item>(
  items: Item[],
  box: Box,
  tallest: number,
  draw: (item: Item, row: Box, index: number) => string,
) {
  // Each row is 20 shorter than its step, and the last needs no gap, hence the added 20. Three
  // metrics in a height of 720 get steps of 740 / 3 ≈ 246.7 and end exactly at 720; two are held
  // to 250 each.
  const step = Math.min(tallest, (box.height + 20) / items.length);
  return items
    .map((item, index) =>
      entering(
        'rise',
        2 + index,
        draw(item, { ...box, y: box.y + index * step, height: step - 20 }, index),
      ),
    )
    .join('');
}

/**
 * At least 1, so that an empty list or all zeros can't lead to a division by zero. With all zeros
 * no column equals it, and none is marked as the peak.
 */
const highestOf = (items: Amount[]) => Math.max(1, ...items.map(({ value }) => value));

function metrics(items: ItemsOf<'metrics'>, box: Box, theme: DeckTheme) {
  return rows(items, box, 250, ({ label, text: value, change }, row) => {
    const { x, y, width, height } = row;
    // Accepts the typographic minus as well as the hyphen.
    const changeFill = /^[−-]/.test(change ?? '') ? theme.bad : theme.good;
    return (
      rect(row, 36, theme.ink, 0.07) +
      text(label, x + 40, y + height * 0.33, { size: 31, fill: theme.muted }) +
      text(value, x + 40, y + height * 0.78, {
        size: Math.min(80, height * 0.4),
        fill: theme.ink,
        bold: true,
      }) +
      text(change ?? '', x + width - 40, y + height * 0.33, {
        size: 34,
        fill: changeFill,
        bold: true,
        anchor: 'end',
      })
    );
  });
}

function columns(items: Amount[], box: Box, theme: DeckTheme) {
  const highest = highestOf(items);
  const step = box.width / items.length;
  // The 56 below the floor hold the labels.
  const floor = box.y + box.height - 56;
  return items
    .map((item, index) => {
      // The highest column leaves 120 free, 56 below and 64 above for its amount: in a height of
      // 720 it is 600 tall, and half its value gives 300. A zero still shows as a sliver of 6.
      const height = Math.max(6, ((box.height - 120) * item.value) / highest);
      const centre = box.x + (index + 0.5) * step;
      const isPeak = item.value === highest;
      const column = { x: centre - step * 0.38, y: floor - height, width: step * 0.76, height };
      // Keeps the centred amount 110 away from the box's sides, so that it isn't cut when the
      // first or last column is the peak.
      const peakX = Math.max(box.x + 110, Math.min(box.x + box.width - 110, centre));
      // Beyond eight columns every second one is labelled: 31 days get 16 labels.
      const isLabelled = items.length <= 8 || index % 2 === 0;
      return (
        entering(
          'grow',
          2 + index / 2,
          rect(column, Math.min(16, step / 5), theme.accent, isPeak ? 1 : 0.36),
        ) +
        (isPeak
          ? entering(
              'rise',
              10,
              text(item.text, peakX, column.y - 20, {
                size: 36,
                fill: theme.ink,
                bold: true,
                anchor: 'middle',
              }),
            )
          : '') +
        (isLabelled
          ? text(item.label, centre, floor + 46, { size: 28, fill: theme.muted, anchor: 'middle' })
          : '')
      );
    })
    .join('');
}

/**
 * Expects the highest item first, since the first bar gets the full colour. A bar is at least as
 * wide as its height of 24, which keeps its rounded ends whole.
 */
function ranking(items: Amount[], box: Box, theme: DeckTheme) {
  return rows(items, box, 160, (item, { x, y, width }, index) => {
    const track = { x, y: y + 60, width, height: 24 };
    const bar = { ...track, width: Math.max(24, (width * item.value) / highestOf(items)) };
    return (
      text(item.label, x, y + 38, { size: 33, fill: theme.ink }) +
      text(item.text, x + width, y + 38, { size: 33, fill: theme.ink, bold: true, anchor: 'end' }) +
      rect(track, 12, theme.ink, 0.08) +
      entering('stretch', 4 + index, rect(bar, 12, theme.accent, index === 0 ? 1 : 0.5))
    );
  });
}

function steps(items: string[], box: Box, theme: DeckTheme) {
  return rows(items, box, 250, (item, row, index) => {
    // The words start right of the numeral and end 30 before the card's edge. In a box 780 wide
    // that leaves 624, about 34 letters a line.
    const words = {
      x: row.x + 126,
      y: row.y + 30,
      width: row.width - 156,
      height: row.height - 40,
    };
    return (
      rect(row, 36, theme.ink, 0.07) +
      text(String(index + 1), row.x + 44, row.y + 90, {
        size: 68,
        fill: theme.accent,
        bold: true,
      }) +
      paragraph(item, words, { size: 33, fill: theme.ink })
    );
  });
}
