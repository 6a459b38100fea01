/*
 * Builds self-contained HTML documents that draw charts with ECharts, for timing beside the widget
 * pages. `chartsFor` picks the specs, `optionOf` translates each into ECharts options, and
 * `pageOf` inlines them with the whole library, which is read once when the module loads. Each
 * page posts `widget-ready` to its parent, the message `openPages` counts.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { ChartSpec } from '../../src/web/kit/core/chartSpec.ts';
import { chartsFor } from './charts.ts';

const file = createRequire(import.meta.url).resolve('echarts/dist/echarts.min.js');
const library = readFileSync(file, 'utf8');

/** Pages with nothing but a title, the library and a chart. */
export function libraryPages(count: number): string[] {
  return chartsFor(count).map(pageOf);
}

function pageOf(spec: ChartSpec): string {
  // Escaping `<` keeps a `</script>` inside a label from ending the inline script early;
  // JavaScript reads the escape as the same character.
  const option = JSON.stringify(optionOf(spec)).replaceAll('<', '\\u003c');
  return `<!doctype html><html><head><meta charset="utf-8">
<style>body{margin:16px;font:14px sans-serif}h2{font-size:18px}div{height:220px}</style></head>
<body><h2>${spec.title}</h2><div></div>
<script>${library}</script>
<script>echarts.init(document.querySelector('div')).setOption(${option});
requestAnimationFrame(() => requestAnimationFrame(() => parent.postMessage('widget-ready', '*')));</script>
</body></html>`;
}

function optionOf({ kind, data, series, showLegend = false }: ChartSpec) {
  const common = { animation: false, legend: { show: showLegend } };
  if (kind === 'donut' || kind === 'treemap' || kind === 'funnel') {
    const field = series[0]?.field ?? '';
    const parts = data.map(({ label, values }) => ({ name: label, value: values[field] }));
    const type = kind === 'donut' ? 'pie' : kind;
    return { ...common, series: [{ type, radius: ['50%', '80%'], data: parts }] };
  }
  // In a combo the first series, index 0, is drawn as bars and the later ones as lines.
  const isLine = (index: number) =>
    ['line', 'area'].includes(kind) || (kind === 'combo' && index > 0);
  return {
    ...common,
    xAxis: { type: 'category', data: data.map(({ label }) => label) },
    yAxis: {},
    series: series.map(({ label, field }, index) => ({
      type: isLine(index) ? 'line' : 'bar',
      name: label,
      data: data.map(({ values }) => values[field] ?? null),
      ...(kind === 'area' && { areaStyle: {} }),
    })),
  };
}
