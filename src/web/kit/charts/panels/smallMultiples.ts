/*
 * Draws the first six series as separate line panels, filled row by row in two columns on a narrow
 * chart and three otherwise. Each panel builds its value axis from its own series alone, so
 * heights compare within a panel but not between panels. The marks that the panels report are
 * added up for the caller.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { labelsWithin } from '../../core/labels';
import { svgText } from '../../core/nodes';
import { chartWidth, isNarrow } from '../../core/plot';
import { fitMeasuredText } from '../../core/text';
import { seriesValues, sum } from '../../core/values';
import { appendSeriesLine, linePoints } from '../axes/seriesLine';
import { valueAxis } from '../axes/valueAxis';

/** Keeps a line from running on into the next panel. */
const GAP = 12;
const TITLE_GAP = 16;

/** A small line chart for each of up to six series. */
export function renderSmallMultiples(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const drawn = spec.series.slice(0, 6);
  const narrow = isNarrow();
  const columns = narrow ? 2 : 3;
  const margin = narrow ? 16 : 48;
  const width = (chartWidth - margin - GAP) / columns;
  // Rows follow from the series drawn: four series in three columns make two rows, each 100 high
  // at a height of 218.
  const panelHeight = (height - 18) / Math.ceil(drawn.length / columns);
  // At least 1, because a single datum would otherwise divide 0 by 0 and get NaN as its x.
  const steps = Math.max(1, spec.data.length - 1);

  const titles = labelsWithin(
    drawn.map(({ label }) => label),
    width - TITLE_GAP,
  );

  const group = geometryGroup(document, 'small-multiples');
  const marks = drawn.map((series, place) => {
    const left = margin + width * (place % columns);
    const top = 8 + panelHeight * Math.floor(place / columns);
    const y = valueAxis(
      { top: top + 14, bottom: top + panelHeight - 14 },
      seriesValues(spec, series.field),
      false,
    );
    // The first datum lies on the panel's left edge and the last one GAP short of the next panel.
    const points = linePoints(spec, series, (index) => left + ((width - GAP) * index) / steps, y);
    group.append(
      svgText(
        document,
        fitMeasuredText(titles[place] ?? '', width - TITLE_GAP),
        left,
        top + 9,
        TERTIARY_TEXT,
        {
          'font-weight': 600,
        },
      ),
    );
    return appendSeriesLine(
      document,
      group,
      series,
      points,
      color(place, series.tone),
      { 'stroke-width': 2.5 },
      { r: 4 },
    );
  });
  svg.append(group);
  return sum(marks);
}
