import { renderGeometry } from '../chart/renderGeometry';
import type { ChartKind, ChartSpec } from '../core/chartSpec';
import { svgNode } from '../core/nodes';
import { setChartWidth } from '../core/plot';

type Asked = Omit<Partial<ChartSpec>, 'kind'> & {
  kind: ChartKind;
  /** The figures of the only series, unless `data` and `series` are given. */
  values?: (number | null)[];
  width?: number;
  height?: number;
};

/** Draws a chart as the kit does, for tests to look into. */
export function drawChart({ values = [], width = 398, height = 220, ...spec }: Asked) {
  setChartWidth(width);
  const svg = svgNode(document, 'svg');
  const whole: ChartSpec = {
    version: 1,
    title: 'Выручка',
    series: [{ id: 'value', field: 'value', label: 'Выручка' }],
    data: values.map((value, index) => ({
      key: `d${index}`,
      label: `Точка ${index + 1}`,
      values: { value },
    })),
    ...spec,
  };
  const count = renderGeometry(document, svg, whole, height, 'chart-1', width);
  const marks = Array.from(svg.querySelectorAll('[data-pelmora-chart-mark]'));
  return {
    svg,
    count,
    marks,
    find: (selector: string) => Array.from(svg.querySelectorAll(selector)),
  };
}

/** The numbers that each element carries in these attributes, rounded to tenths. */
export function numbersOf(elements: readonly Element[], ...attributes: string[]): number[][] {
  return elements.map((element) =>
    attributes.map((name) => Math.round(Number(element.getAttribute(name)) * 10) / 10),
  );
}
