/*
 * Derives awkward inputs from a good spec. Each entry returns a changed copy, because the samples
 * are shared between tests.
 */
import type { ChartDatum, ChartSpec } from '../../../src/web/kit/core/chartSpec.ts';

const LONG = 'Кофейня на углу проспекта Абая и улицы Байтурсынова, второй этаж';

type Figure = (value: number, index: number) => number | null;

/**
 * The index is that of the datum, not of the field, so all figures of one datum change together.
 */
function withFigures(spec: ChartSpec, change: Figure): ChartSpec {
  const data = spec.data.map((datum, index) => ({
    ...datum,
    values: Object.fromEntries(
      Object.entries(datum.values).map(([field, value]) => [
        field,
        typeof value === 'number' ? change(value, index) : value,
      ]),
    ),
  }));
  return { ...spec, data };
}

function repeated({ data }: ChartSpec, count: number): ChartDatum[] {
  return Array.from({ length: count }, (_, index) => {
    // With no data, index % 0 is NaN and the lookup finds nothing, hence the blank datum.
    const datum = data[index % data.length] ?? { key: '', label: '', values: {} };
    // Data recur, so each copy needs a key of its own.
    return { ...datum, key: `many${index}`, label: `${datum.label} ${index + 1}` };
  });
}

/** Edge-case inputs, each derived from a valid spec. */
export const EDGE_CASES: Record<string, (spec: ChartSpec) => ChartSpec> = {
  'one value': (spec) => ({ ...spec, data: spec.data.slice(0, 1) }),
  'many values': (spec) => ({ ...spec, data: repeated(spec, 60) }),
  'negative values': (spec) => withFigures(spec, (value, index) => (index % 2 ? -value : value)),
  // Data 1, 4, 7 and so on lose their figures.
  gaps: (spec) => withFigures(spec, (value, index) => (index % 3 === 1 ? null : value)),
  'long labels': (spec) => ({
    ...spec,
    data: spec.data.map((datum, index) => ({ ...datum, label: `${index + 1} ${LONG}` })),
    series: spec.series.map((one, index) => ({ ...one, label: `${LONG} ${index + 1}` })),
  }),
  'no data': (spec) => ({ ...spec, data: [] }),
};
