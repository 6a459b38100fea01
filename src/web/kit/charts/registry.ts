/*
 * Maps each chart kind to the function that draws it and to flags for the grid and the category
 * labels. Renderers whose parameters match DrawChart are listed directly, while those that serve
 * two kinds or need one more argument are wrapped in an arrow function that supplies it. The
 * Record type makes the compiler demand an entry for every ChartKind, so a new kind has to be
 * added here as well.
 */
import type { ChartKind, ChartSpec } from '../core/chartSpec';
import { renderCombo } from './axes/combo';
import { renderLines } from './axes/lines';
import { renderScatter } from './axes/scatter';
import { renderSlopeOrBump } from './axes/slopeOrBump';
import { renderStackedShare } from './axes/stackedShare';
import { renderVerticalBars } from './axes/verticalBars';
import { renderWaterfall } from './axes/waterfall';
import { renderHorizon } from './bands/horizon';
import { renderRidgeline } from './bands/ridgeline';
import { renderStream } from './bands/stream';
import { renderBeeswarm } from './distributions/beeswarm';
import { renderBox } from './distributions/box';
import { renderViolin } from './distributions/violin';
import { renderCalendar } from './matrices/calendar';
import { renderHeatmap } from './matrices/heatmap';
import { renderParallel } from './panels/parallel';
import { renderSmallMultiples } from './panels/smallMultiples';
import { renderRadar } from './radial/radar';
import { renderRadialBar } from './radial/radialBar';
import { renderSunburst } from './radial/sunburst';
import { renderChord } from './relations/chord';
import { renderNetwork } from './relations/network';
import { renderSankey } from './relations/sankey';
import { renderBullet } from './rows/bullet';
import { renderDiverging } from './rows/diverging';
import { renderInterval } from './rows/interval';
import { renderLollipop } from './rows/lollipop';
import { renderTimeline } from './rows/timeline';
import { renderCirclePack } from './shares/circlePack';
import { renderDonut } from './shares/donut';
import { renderFunnel } from './shares/funnel';
import { renderMarimekko } from './shares/marimekko';
import { renderTreemap } from './shares/treemap';
import { renderWaffle } from './shares/waffle';

/** Draws a chart's marks and returns their count; 0 shows the empty state. */
type DrawChart = (
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  uid: string,
) => number;

/**
 * Both flags are optional: an entry without them, such as donut, asks for neither grid nor labels.
 */
type ChartEntry = {
  draw: DrawChart;
  /** Three grid lines behind the marks. */
  grid?: boolean;
  /** Category labels under the plot. */
  labels?: boolean;
};

/**
 * Spread into an entry, so each kind gets its own copy of the flags and can't change those of
 * another.
 */
const AXES = { grid: true, labels: true };

/** The renderer of each chart kind. Widgets can't use a kind that isn't listed. */
export const CHARTS: Record<ChartKind, ChartEntry> = {
  line: { ...AXES, draw: (...chart) => renderLines(...chart, false) },
  area: { ...AXES, draw: (...chart) => renderLines(...chart, true) },
  bar: {
    ...AXES,
    // The last argument is true from two series on and false for one. This arrow function leaves
    // out uid, which would otherwise arrive in the place of that argument.
    draw: (document, svg, spec, height) =>
      renderVerticalBars(document, svg, spec, height, spec.series.length > 1),
  },
  'stacked-share': { ...AXES, draw: renderStackedShare },
  combo: { ...AXES, draw: renderCombo },
  diverging: { draw: renderDiverging },
  lollipop: {
    // Shares its renderer with dot; the last argument tells them apart. It is the fifth one, where
    // DrawChart passes uid, so renderLollipop can't be listed directly.
    draw: (document, svg, spec, height) => renderLollipop(document, svg, spec, height, true),
  },
  dot: {
    ...AXES,
    // Unlike lollipop, this kind also asks for the grid and the category labels.
    draw: (document, svg, spec, height) => renderLollipop(document, svg, spec, height, false),
  },
  waterfall: { grid: true, draw: renderWaterfall },
  bullet: { draw: renderBullet },
  donut: { draw: renderDonut },
  treemap: { draw: renderTreemap },
  heatmap: { draw: renderHeatmap },
  scatter: { ...AXES, draw: renderScatter },
  histogram: {
    ...AXES,
    // Draws the first series only and passes the same false that a bar chart with one series does.
    // The spec is copied with a shorter list, so the caller's own spec keeps all its series.
    draw: (document, svg, spec, height) =>
      renderVerticalBars(
        document,
        svg,
        { ...spec, series: spec.series.slice(0, 1) },
        height,
        false,
      ),
  },
  box: { grid: true, draw: renderBox },
  funnel: { draw: renderFunnel },
  timeline: { draw: renderTimeline },
  interval: { draw: renderInterval },
  slope: {
    ...AXES,
    // Slope and bump have the same flags and the same renderer, and differ only in the last
    // argument.
    draw: (document, svg, spec, height) => renderSlopeOrBump(document, svg, spec, height, false),
  },
  bump: {
    ...AXES,
    // True selects the bump form; the wrapper is needed for the same reason as in lollipop, since
    // uid would come fifth.
    draw: (document, svg, spec, height) => renderSlopeOrBump(document, svg, spec, height, true),
  },
  sankey: { draw: renderSankey },
  sunburst: { draw: renderSunburst },
  network: { draw: renderNetwork },
  calendar: { draw: renderCalendar },
  waffle: { draw: renderWaffle },
  stream: { labels: true, draw: renderStream },
  horizon: { labels: true, draw: renderHorizon },
  ridgeline: { draw: renderRidgeline },
  violin: { draw: renderViolin },
  beeswarm: { draw: renderBeeswarm },
  marimekko: { draw: renderMarimekko },
  parallel: { draw: renderParallel },
  radar: { draw: renderRadar },
  chord: { draw: renderChord },
  'circle-pack': { draw: renderCirclePack },
  'radial-bar': { draw: renderRadialBar },
  'small-multiples': { draw: renderSmallMultiples },
};
