/*
 * Describes the widget document: content made of blocks, and two layouts that refer to those
 * blocks by id. The types are looser than the rules, since either-or pairs are written as two
 * optional members and limits don't show at all. The comments below give what `validateWidget`
 * guarantees on top.
 */
import type { ChartDatum, ChartSpec, ValueFormat } from '../core/chartSpec';

/** A declarative widget card, after `validateWidget`. */
export type WidgetDocumentSpec = {
  version: 1;
  content: WidgetContent;
  mobileLayout: WidgetLayout;
  desktopLayout: WidgetLayout;
};

export type WidgetContent = {
  version: 1;
  title: string;
  description?: string;
  recipe?: string;
  theme?: string;
  /**
   * Between 1 and 24 blocks, with exactly one `hero` role among all their metrics.
   */
  blocks: WidgetBlock[];
  hasDataPath?: string;
  emptyState?: { title: string; description?: string };
};

export type WidgetLayout = { version: 1; target: 'mobile' | 'desktop'; items: LayoutItem[] };

/**
 * `blockId` names a block of the content, and each layout has every block exactly once. A span is
 * a whole number from 1 to 12.
 */
export type LayoutItem = { blockId: string; area: 'compact' | 'detail' | 'both'; span?: number };

/**
 * The id is unique within the widget and starts with a lowercase letter, followed by up to 63
 * lowercase letters, digits, hyphens or underscores.
 */
type BlockBase = { id: string; render?: LocalRender };

/**
 * The metric's fields lie on the block itself, and its role is always `hero`.
 */
export type HeroBlock = BlockBase &
  MetricItem & { type: 'hero'; comparison?: ValueSource; comparisonLabel?: string };

export type MetricGridBlock = BlockBase & {
  type: 'metric-grid';
  /**
   * Between 1 and 8 metrics.
   */
  items: MetricItem[];
  columns?: number;
};

export type ChartBlock = BlockBase & {
  type: 'chart';
  /**
   * Exactly one of `data` and `dataBinding` is set.
   */
  chart: Omit<ChartSpec, 'data'> & { data?: ChartDatum[]; dataBinding?: ChartDataBinding };
};

export type RankedListBlock = BlockBase & {
  type: 'ranked-list';
  title?: string;
  /**
   * Exactly one of `items` and `itemsBinding` is set.
   */
  items?: RankedListItem[];
  itemsBinding?: ListItemsBinding;
};

export type InsightBlock = BlockBase & {
  type: 'insight';
  title?: string;
  text: string;
  tone?: string;
};

/** Any type that is none of the others comes out as a divider too. */
export type DividerBlock = BlockBase & { type: 'divider' };

export type WidgetBlock =
  | HeroBlock
  | MetricGridBlock
  | ChartBlock
  | RankedListBlock
  | InsightBlock
  | DividerBlock;

export type MetricItem = {
  /**
   * Unique across all blocks, not only within its grid.
   */
  metricId: string;
  label: string;
  value: ValueSource;
  /**
   * Any role but `detail` obliges the layouts to show the metric's block in compact.
   */
  role: string;
  tone?: string;
  hint?: string;
};

/** A value from the widget's data or, without a path, the literal itself. */
export type ValueSource = {
  /**
   * A metric has exactly one of `path` and `value`. Where both are present, `rawValue` follows the
   * path.
   */
  path?: string;
  value?: unknown;
  /**
   * Applies to numbers only; booleans and strings have their own text.
   */
  format?: ValueFormat;
  fallback?: string;
};

export type ChartDataBinding = {
  path: string;
  limit?: number;
  keyField: string;
  labelField: string;
  shortLabelField?: string;
  /** The chart's value fields with the member of a row that fills each. */
  valueFields: Record<string, string>;
  roleField?: string;
};

export type RankedListItem = {
  label: string;
  secondary?: string;
  value?: ValueSource;
  progress?: ValueSource;
};

export type ListItemsBinding = {
  path: string;
  limit?: number;
  labelField: string;
  secondaryField?: string;
  valueField?: string;
  valueFormat?: ValueFormat;
  progressField?: string;
};

/**
 * At least one of the two is given, with up to 16,000 characters of css and 24,000 of javascript.
 */
export type LocalRender = { css?: string; javascript?: string };

export type WidgetOptions = { surface?: string; presentation?: string };
