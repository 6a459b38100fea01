/*
 * Draws flows as curves between columns of nodes. From the labels, stagesOf works out the columns
 * and the height at which each datum passes them; renderSankey joins neighbouring columns, and
 * appendNodes then puts the nodes and names over the links. A datum has one link for each pair of
 * neighbouring stages, all marked with its index, while the result counts data and not links.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, SECONDARY_TEXT } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { labelsWithin } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { layout, type Plot } from '../../core/plot';
import { bar, path } from '../../core/shapes';
import { fitMeasuredText, widestText } from '../../core/text';
import { clamp, positiveValues, sum } from '../../core/values';
import { isNamed } from '../rows/rowTexts';
import { splitRelation } from './splitRelation';

/** A column of names, and the height at which each flow passes it. */
type Stage = {
  x: number;
  /**
   * Without repeats, in the order in which the data first mention them; `heights` runs parallel to
   * it.
   */
  names: string[];
  heights: number[];
  /**
   * One for each datum and not for each name: flows through the same node have the same height
   * here.
   */
  passes: number[];
  /**
   * The distance between neighbouring nodes of the stage.
   */
  pitch: number;
  size: number;
};

/** Flows from stage to stage; each datum's label names its source and target. */
export function renderSankey(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const plot = layout(height);
  const values = positiveValues(spec, series?.field);
  const largest = Math.max(1, ...values);
  const stages = stagesOf(spec, plot);
  // There are at least two stages, so this never divides by 0.
  const distance = plot.width / (stages.length - 1);
  // Flows stay lower than the nodes that they run to.
  const widest = clamp(Math.min(...stages.map(({ size }) => size)), 5, 20);

  const group = geometryGroup(document, 'sankey');
  values.forEach((value, index) => {
    stages.slice(1).forEach((to, before) => {
      // The list of targets starts at the second stage, so the same index in the full list gives
      // the stage before it.
      const from = stages[before] ?? to;
      const [y0, y1] = [from.passes[index], to.passes[index]];
      const bend = 0.46 * distance;
      const link = path(
        document,
        `M${from.x + 6} ${y0} C${from.x + bend} ${y0} ${to.x - bend} ${y1} ${to.x - 6} ${y1}`,
        'none',
        {
          stroke: color(index),
          'stroke-width': 4 + ((widest - 4) * value) / largest,
          'stroke-opacity': 0.5,
          'stroke-linecap': 'round',
        },
      );
      group.append(mark(link, index, series?.id));
    });
  });
  appendNodes(document, group, stages, plot.width, distance);
  svg.append(group);
  return values.length;
}

function stagesOf({ data }: ChartSpec, plot: Plot): Stage[] {
  const flows = data.map(({ label }) => splitRelation(label));
  // At least 1 even without data, which gives two empty stages and a valid distance between them.
  const last = Math.max(1, ...flows.map(({ length }) => length - 1));
  return Array.from({ length: last + 1 }, (_, stage) => {
    // A flow that ends early goes on at its last name.
    const own = flows.map((flow) => flow[stage] ?? flow.at(-1) ?? '');
    const names = [...new Set(own)];
    // One more share than there are names leaves equal room above and below: two names in a height
    // of 156 stand 52 and 104 below the top.
    const pitch = plot.height / (names.length + 1);
    const heights = names.map((_name, place) => plot.top + pitch * (place + 1));
    return {
      x: plot.left + (plot.width * stage) / last,
      names,
      heights,
      passes: own.map((name) => heights[names.indexOf(name)] ?? 0),
      pitch,
      size: clamp(pitch - 4, 2, 30),
    };
  });
}

function appendNodes(
  document: Document,
  group: SVGElement,
  stages: readonly Stage[],
  width: number,
  distance: number,
): void {
  const last = stages.length - 1;
  const usual = Math.max(48, width / stages.length - 18);
  // The names of the last two stages run towards each other.
  const meeting = stages.slice(-2).map(({ names }) => Math.min(usual, widestText(names)));
  // Each name stands 10 off its stage, and 8 more keep the two apart.
  const between = distance - 28;
  stages.forEach(({ x, names, heights, pitch, size }, stage) => {
    const isLast = stage === last;
    // Finds the opposite name's width: the last stage reads the one before it and the other way
    // round. Earlier stages read past the end, get undefined and keep the usual room.
    const other = meeting[last - stage];
    const isTight = other !== undefined && sum(meeting) > between;
    // The wider side takes what the narrower one leaves. With 100 between them and names 80 and 40
    // wide, the first gets 60, and the second may use 50 but needs only 40.
    const room = isTight ? Math.max(between / 2, between - other) : usual;
    const labels = labelsWithin(names, room);
    heights.forEach((y, place) => {
      group.append(bar(document, x - 6, y - size / 2, 12, size, 4, color(stage)));
      // The node is already drawn by now, so only its name is skipped.
      if (!isNamed(place, pitch, 14)) return;
      const text = fitMeasuredText(labels[place] ?? '', room);
      group.append(
        svgText(document, text, x + (isLast ? -10 : 10), y + 4, SECONDARY_TEXT, {
          'font-weight': 600,
          'text-anchor': isLast ? 'end' : 'start',
          'data-pelmora-flow-label': '',
        }),
      );
    });
  });
}
