/** A widget's chart description, after `validateSpec`. */
export type ChartSpec = {
  version: 1;
  kind: ChartKind;
  title: string;
  description?: string;
  size?: ChartSize;
  orientation?: 'vertical' | 'horizontal';
  showLegend?: boolean;
  showValues?: boolean;
  data: ChartDatum[];
  series: ChartSeries[];
  tooltip?: ChartTooltip;
  fields?: ChartFields;
  axes?: ChartAxes;
  matrix?: ChartMatrix;
};

/** Whether the chart lists its data below each other, each with its shares in a row. */
export function hasShareRows({ kind, orientation }: ChartSpec): boolean {
  return kind === 'stacked-share' && orientation === 'horizontal';
}

export type ChartSize = 'spark' | 'compact' | 'standard' | 'detail';

export type ChartDatum = {
  key: string;
  label: string;
  shortLabel?: string;
  /** Whatever the widget sent; read it with `ownValue`. */
  values: Record<string, unknown>;
  role?: 'start' | 'delta' | 'total';
  icon?: string;
};

export type ChartSeries = {
  id: string;
  label: string;
  /** The member of each datum's `values` that holds this series' value. */
  field: string;
  format?: ValueFormat;
  tone?: string;
  icon?: string;
};

export type ChartTooltip = { titleField?: string; rows: TooltipRow[] };

export type TooltipRow = {
  label: string;
  field: string;
  format?: ValueFormat;
  tone?: string;
  icon?: string;
};

/** Which members of a datum's `values` play a special role. */
export type ChartFields = {
  x?: string;
  low?: string;
  high?: string;
  median?: string;
  min?: string;
  q1?: string;
  q3?: string;
  max?: string;
  target?: string;
};

export type ChartAxis = { label?: string; threshold?: number };

export type ChartAxes = { x?: ChartAxis; y?: ChartAxis; quadrants?: string[] };

export type ChartMatrix = {
  columns: number;
  columnLabels?: string[];
  rowLabels?: string[];
  legendLabel?: string;
};

export type ValueFormat = {
  kind?: string;
  maximumFractionDigits?: number;
  signed?: boolean;
  currency?: string;
  compact?: boolean;
  unit?: string;
};

export type ChartKind =
  | 'line'
  | 'area'
  | 'bar'
  | 'stacked-share'
  | 'combo'
  | 'diverging'
  | 'lollipop'
  | 'dot'
  | 'waterfall'
  | 'bullet'
  | 'donut'
  | 'treemap'
  | 'heatmap'
  | 'scatter'
  | 'histogram'
  | 'box'
  | 'funnel'
  | 'timeline'
  | 'interval'
  | 'slope'
  | 'bump'
  | 'sankey'
  | 'sunburst'
  | 'network'
  | 'calendar'
  | 'waffle'
  | 'stream'
  | 'horizon'
  | 'ridgeline'
  | 'violin'
  | 'beeswarm'
  | 'marimekko'
  | 'parallel'
  | 'radar'
  | 'chord'
  | 'circle-pack'
  | 'radial-bar'
  | 'small-multiples';
