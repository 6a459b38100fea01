import type { ChartKind, ChartSpec } from '../../src/web/kit/core/chartSpec.ts';
import { CHART_FIGURES } from '../charts/figures/all.ts';

const KINDS: ChartKind[] = [
  'line',
  'area',
  'bar',
  'histogram',
  'combo',
  'donut',
  'treemap',
  'funnel',
];

/** One chart per page, of kinds that the library supports too. */
export function chartsFor(pages: number): ChartSpec[] {
  const charts = CHART_FIGURES.filter(({ kind }) => KINDS.includes(kind));
  return Array.from({ length: pages }, (_, place) => charts[place % charts.length]!);
}
