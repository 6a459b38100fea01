import { clamp } from './values';

/** The width of the chart being drawn. Charts draw one after another, so one value serves the page. */
export let chartWidth = 600;

/** The height that the legend of the chart being drawn takes above its plot. */
export let chartTopInset = 0;

export function setChartWidth(rootWidth: number): void {
  chartWidth = clamp(rootWidth, 280, 600);
}

export function setChartTopInset(inset: number): void {
  chartTopInset = inset;
}

/** Whether the chart being drawn is as narrow as a phone. */
export function isNarrow(): boolean {
  return chartWidth <= 420;
}

/** Whether the plot leaves no room for texts above and below it. */
export function isSmall(height: number): boolean {
  return height <= 100;
}

export type Plot = {
  left: number;
  right: number;
  top: number;
  bottom: number;
  width: number;
  height: number;
};

/** The plot area of a chart of this height. */
export function layout(height: number): Plot {
  const small = isSmall(height);
  const bottom = height - (small ? 8 : 34);
  const top = Math.min(Math.max(small ? 8 : 32, chartTopInset), bottom - 16);
  const { left, right } = sides();
  return { left, right, top, bottom, width: right - left, height: bottom - top };
}

/** Where plot and legend begin and end. */
export function sides(): { left: number; right: number } {
  return isNarrow() ? { left: 6, right: chartWidth - 6 } : { left: 48, right: chartWidth - 18 };
}

/** Data spread evenly from edge to edge; a single one is centred. */
export function pointX(plot: Plot, index: number, count: number): number {
  return plot.left + plot.width * (count > 1 ? index / (count - 1) : 0.5);
}

/** The x closest to `center` at which a text of this width stays inside the chart. */
export function insideX(center: number, width: number, margin = 4): number {
  const reach = width / 2 + margin;
  return clamp(center, reach, chartWidth - reach);
}
