import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { mark, type Attributes } from '../../core/nodes';
import { chartWidth } from '../../core/plot';
import { circle, path } from '../../core/shapes';
import { positiveValues } from '../../core/values';
import { polar } from '../shares/ring';
import { appendRadialNodeLabels } from './radialNodeLabels';
import { splitRelation } from './splitRelation';

/** The differences between a network and a chord chart. */
export type NodeCircleLook = {
  kind: 'network' | 'chord';
  radius: number;
  /** What the largest value adds to the width of its link. */
  widest: number;
  link: Attributes;
  node: Attributes & { r: number };
};

/** Names on a circle, clockwise from the top, and between them a link for each datum. */
export function renderNodeCircle(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  { kind, radius, widest, link, node }: NodeCircleLook,
): number {
  const series = primarySeries(spec);
  const values = positiveValues(spec, series?.field);
  const largest = Math.max(1, ...values);
  const relations = spec.data.map(({ label }) => splitRelation(label));
  const names = [...new Set(relations.flatMap((ends) => ends.slice(0, 2)))];
  const [x, y] = [chartWidth / 2, height / 2];
  const positions = names.map((_, index) =>
    polar(x, y, radius, ((2 * index) / names.length - 0.5) * Math.PI),
  );

  // Many nodes become small before they touch each other, and their links with them.
  const r = Math.min(node.r, (3 * radius) / names.length);
  const thickest = (widest * r) / node.r;

  const group = geometryGroup(document, kind);
  relations.forEach(([source = '', target = ''], index) => {
    const from = positions[names.indexOf(source)];
    const to = positions[names.indexOf(target)];
    if (!from || !to) return;
    const curve = path(document, `M${from.x} ${from.y} Q${x} ${y} ${to.x} ${to.y}`, 'none', {
      stroke: color(index),
      'stroke-width': 2 + (thickest * (values[index] ?? 0)) / largest,
      ...link,
    });
    group.append(mark(curve, index, series?.id));
  });
  positions.forEach((at, index) => {
    group.append(circle(document, at.x, at.y, r, color(index), { ...node, r }));
  });
  appendRadialNodeLabels(document, group, names, positions, height, `data-pelmora-${kind}-label`);
  svg.append(group);
  return spec.data.length;
}
