import type { ChartKind } from '../../src/web/kit/core/chartSpec.ts';
import { html, json, type Markup } from './markup.ts';

/** The client's chart kit draws these; only the fields that our widgets use are named. */

type Format = {
  kind: 'number' | 'percent' | 'currency' | 'duration' | 'raw';
  maximumFractionDigits?: number;
  signed?: boolean;
  unit?: string;
};

export const TENGE: Format = { kind: 'currency' };
export const COUNT: Format = { kind: 'number', maximumFractionDigits: 0 };
export const PERCENT: Format = { kind: 'percent' };
export const MINUTES: Format = { kind: 'duration' };

export type Datum = {
  key: string;
  label: string;
  values: Record<string, number | null>;
  role?: 'start' | 'delta' | 'total';
};

export type Chart = {
  kind: ChartKind;
  title: string;
  size?: 'spark' | 'compact' | 'standard' | 'detail';
  orientation?: 'horizontal';
  showLegend?: boolean;
  showValues?: boolean;
  data: Datum[];
  series: { id: string; label: string; field: string; format?: Format; tone?: string }[];
  fields?: Record<string, string>;
  matrix?: { columns: number; columnLabels?: string[]; rowLabels?: string[] };
};

/** A chart's container; the script at the end of the page mounts the chart in it. */
export function chart(spec: Chart): Markup {
  const complete = { version: 1, ...spec };
  return html`<div class="chart chart-${spec.kind}" data-chart>
    <script type="application/json">${json(complete)}</script>
  </div>`;
}
