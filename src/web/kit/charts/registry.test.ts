/*
 * Runs each kind in CHARTS through validateSpec and drawChart with nulls for optional parts and
 * for one value. The kinds come from the registry itself, so a new entry is tested without a
 * change here.
 */
import { validateSpec } from '../chart/validateSpec';
import { drawChart } from './drawChart.testing';
import { CHARTS } from './registry';

/** Services write null for what they leave out. */
const NOTHING = { fields: null, axes: null, matrix: null, tooltip: null, orientation: null };

test.each(Object.keys(CHARTS))('%s takes null for what is left out', (kind) => {
  const spec: unknown = {
    version: 1,
    kind,
    title: 'Выручка',
    showValues: true,
    data: [4, null, 2].map((value, index) => ({
      key: `d${index}`,
      label: `Точка ${index}`,
      shortLabel: null,
      role: null,
      values: { value },
    })),
    series: [{ id: 'value', field: 'value', label: 'Выручка', format: null, tone: null }],
    ...NOTHING,
  };
  validateSpec(spec);
  expect(() => drawChart(spec)).not.toThrow();
});
