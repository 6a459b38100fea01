/*
 * Builds the legend: a coloured dot and a name for up to six series. Names are first stripped of
 * what they share, then placed in rows, and finally cut to the room their place allows. The group
 * is returned rather than appended, along with the number of rows it takes up.
 */
import type { ChartSpec } from './chartSpec';
import { color, SECONDARY_TEXT } from './colors';
import { distinctiveLabels } from './labels';
import { svgNode, svgText } from './nodes';
import { layout, sides } from './plot';
import { fitMeasuredText, fitMeasuredTextSized } from './text';

const ROW = 20;
/**
 * From an entry's start to its text: a dot 8 wide and 6 of space.
 */
const MARKER = 14;

export type Legend = { group: SVGGElement; rows: number };

/** A legend entry's position and available label width. */
type Place = { x: number; row: number; room: number };

/** Names the series above the plot; null when the chart shows no legend. */
export function buildLegend(document: Document, spec: ChartSpec, height: number): Legend | null {
  if (!spec.showLegend || spec.kind === 'small-multiples' || spec.kind === 'parallel') return null;
  const series = spec.series.slice(0, 6);
  // Only the visible text is shortened; the full label stays in `aria-label`.
  const labels = distinctiveLabels(series.map(({ label }) => label));
  const places = place(labels, rowBudget(height));

  const group = svgNode(document, 'g', { 'data-pelmora-chart-legend': '' });
  places.forEach(({ x, row, room }, index) => {
    // Baselines lie at 17, 37, 57 and so on.
    const baseline = 17 + ROW * row;
    const item = svgNode(document, 'g', {
      'data-pelmora-legend-item': '',
      'data-pelmora-legend-row': row,
    });
    item.append(
      svgNode(document, 'circle', {
        cx: x + 4,
        cy: baseline - 4,
        r: 4,
        fill: color(index, series[index]?.tone),
        'data-pelmora-legend-marker': '',
      }),
      svgText(
        document,
        fitMeasuredText(labels[index] ?? '', room),
        x + MARKER,
        baseline,
        SECONDARY_TEXT,
        {
          'font-weight': 600,
          'aria-label': series[index]?.label ?? '',
          'data-pelmora-legend-label': '',
          'data-pelmora-legend-row': row,
        },
      ),
    );
    group.append(item);
  });
  return { group, rows: Math.max(...places.map(({ row }) => row)) + 1 };
}

/** How many rows leave the plot a height in which it can still be read. */
function rowBudget(height: number): number {
  // Low charts settle for a smaller plot, or hardly any row would be left. With a bottom at 76,
  // (76 - 24 - 10) / 20 allows two.
  const minPlot = height <= 100 ? 24 : 48;
  return Math.max(1, Math.floor((layout(height).bottom - minPlot - 10) / ROW));
}

/** Entries follow one another like words; where that takes too many rows they go into equal columns. */
function place(labels: readonly string[], maxRows: number): Place[] {
  const { left, right } = sides();
  const room = (x: number) => Math.max(24, right - x - 20);
  let x = left;
  let row = 0;
  const flowing = labels.map((label): Place => {
    const budget = Math.max(32, right - left - 20);
    const width = MARKER + fitMeasuredTextSized(label, budget).width;
    // An entry wider than a whole row stays where it is at the left edge; wrapping it would only
    // leave an empty row.
    if (x > left && x + width > right) {
      x = left;
      row += 1;
    }
    const here = { x, row, room: room(x) };
    x += width + 16;
    return here;
  });
  // `row` counts from 0, so it must stay below the number of rows allowed.
  if (row < maxRows) return flowing;

  // Five labels in two rows need three columns, filled row by row: three, then two. The columns
  // share the width that is left after gaps of 12.
  const columns = Math.ceil(labels.length / maxRows);
  const width = (right - left - 12 * (columns - 1)) / columns;
  return labels.map((_, index) => {
    const start = left + (index % columns) * (width + 12);
    return {
      x: start,
      row: Math.floor(index / columns),
      room: Math.min(room(start), Math.max(24, width - MARKER)),
    };
  });
}
