import type { AnswerChartData } from '@/api/assistant/answer';

export type ChartPoint = AnswerChartData['points'][number];

export const DONUT_COLORS = ['#3548F5', '#8680EF', '#23A899', '#E3AC52', '#DF7297', '#8391B4'];

/** The plot's view box and the area inside it that holds the data. */
export const PLOT = { width: 320, height: 166, left: 12, right: 308, top: 12, bottom: 154 };

export const totalOf = (points: readonly ChartPoint[]) =>
  points.reduce((sum, { value }) => sum + value, 0);

/** A donut that can't be read as parts of a whole becomes bars. */
export function drawnKind({ kind = 'bar', points }: AnswerChartData): string {
  const isWhole =
    points.length <= DONUT_COLORS.length &&
    totalOf(points) > 0 &&
    points.every(({ value }) => value >= 0);
  return kind === 'donut' && !isWhole ? 'bar' : kind;
}

/** The points with their place in the view box; the scale always includes zero. */
export function chartGeometry(points: readonly ChartPoint[]) {
  const values = points.map(({ value }) => value);
  const low = Math.min(0, ...values);
  const span = Math.max(0, ...values) - low || 1;
  const yOf = (value: number) => PLOT.bottom - ((value - low) / span) * (PLOT.bottom - PLOT.top);
  const step = (PLOT.right - PLOT.left) / Math.max(1, points.length - 1);
  return {
    zero: yOf(0),
    points: points.map((point, index) => ({
      ...point,
      x: PLOT.left + index * step,
      y: yOf(point.value),
    })),
  };
}

/** Where each bar starts and how wide it is, in percent of its track. Negative values move zero to the middle. */
export function barSpans(points: readonly ChartPoint[]) {
  const longest = Math.max(1, ...points.map(({ value }) => Math.abs(value)));
  const zero = points.some(({ value }) => value < 0) ? 50 : 0;
  const bars = points.map((point) => {
    const width = (Math.abs(point.value) / longest) * (100 - zero);
    return { ...point, left: point.value < 0 ? zero - width : zero, width };
  });
  return { twoSided: zero > 0, bars };
}
