/*
 * Places names next to nodes that stand around the chart's centre: beside a node that lies far
 * enough to the left or right, and above or below it otherwise. A name that hits something moves
 * outwards, and is left out if no try succeeds. Names and positions must be parallel lists.
 */
import { SECONDARY_TEXT, TEXT_HALO } from '../../core/colors';
import { labelsWithin } from '../../core/labels';
import { svgText } from '../../core/nodes';
import { chartWidth, insideX, isNarrow } from '../../core/plot';
import { fitMeasuredTextSized, freePlaces, textBox } from '../../core/text';
import { clamp } from '../../core/values';
import type { Point } from '../shares/ring';

/**
 * The tries lie 0, 16 and 32 outwards from the first place.
 */
const TRIES = 3;

/** Labels the first nodes around the centre, avoiding other labels and all nodes. */
export function appendRadialNodeLabels(
  document: Document,
  group: SVGElement,
  names: readonly string[],
  positions: readonly Point[],
  height: number,
  attribute: string,
): void {
  const narrow = isNarrow();
  const least = narrow ? 62 : 96;
  // Starts with the boxes of all nodes, including those past the limit that get no name.
  const isFree = freePlaces(
    positions.map(({ x, y }) => ({ left: x - 7, right: x + 7, top: y - 7, bottom: y + 7 })),
  );
  const labels = labelsWithin(names, least);
  positions.slice(0, narrow ? 6 : 10).forEach((node, index) => {
    const [dx, dy] = [node.x - chartWidth / 2, node.y - height / 2];
    // At least 1, so that a node exactly on the centre doesn't cause a division by 0.
    const distance = Math.max(1, Math.hypot(dx, dy));
    const beside = (dx < 0 ? node.x : chartWidth - node.x) - 16;
    // -1 left of the node, 1 right of it, 0 above or below: there a name has room on both sides.
    const side = Math.abs(dx) >= 0.65 * Math.abs(dy) && beside >= least ? Math.sign(dx) : 0;
    const room = side ? beside : 2 * Math.min(node.x, chartWidth - node.x) - 10;
    const { text, width } = fitMeasuredTextSized(labels[index] ?? '', Math.max(least, room));
    let x = node.x + side * (12 + width / 2);
    let y = node.y + (side ? 4 : dy < 0 ? -14 : 22);
    for (let tries = 0; tries < TRIES; tries += 1) {
      // The limits apply to copies; x and y keep their unlimited values, so the next step
      // continues along the same ray.
      const center = insideX(x, width, 2);
      const baseline = clamp(y, 14, height - 4);
      if (isFree(textBox(center, baseline, width))) {
        group.append(
          svgText(document, text, center - (side * width) / 2, baseline, SECONDARY_TEXT, {
            'font-weight': 600,
            'text-anchor': side ? (side < 0 ? 'end' : 'start') : 'middle',
            ...TEXT_HALO,
            [attribute]: '',
          }),
        );
        return;
      }
      // Moves 16 along the ray from the centre: offsets of 60 and 80 give steps of 9.6 and 12.8.
      x += (16 * dx) / distance;
      y += (16 * dy) / distance;
    }
  });
}
