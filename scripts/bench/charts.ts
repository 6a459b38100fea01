/*
 * Deals out the suitable chart figures, one for each page.
 */
import { CHART_FIGURES } from '../../e2e/charts/figures/all.ts';
import type { ChartKind, ChartSpec } from '../../src/web/kit/core/chartSpec.ts';

/** Kinds that every chart library draws. */
const KINDS: ChartKind[] = ['line', 'area', 'bar', 'histogram', 'combo'];

export function chartsFor(pages: number): ChartSpec[] {
  const charts = CHART_FIGURES.filter(({ kind }) => KINDS.includes(kind));
  // Starts over when pages outnumber charts: with 3 charts, place 4 gets index 1.
  return Array.from({ length: pages }, (_, place) => charts[place % charts.length]!);
}
