/*
 * Turns chart specs into self-contained HTML documents that draw them with Chart.js. Each page
 * creates its chart and posts "widget-ready" to its parent two animation frames later, so the
 * message doesn't precede the first frame after drawing.
 */
import { readFileSync } from 'node:fs';
import type { ChartSpec } from '../../src/web/kit/core/chartSpec.ts';
import { chartsFor } from './charts.ts';

/**
 * Read once, when the module loads, so a missing file already fails the import.
 */
const library = readFileSync(
  process.env.CHARTJS ?? 'node_modules/chart.js/dist/chart.umd.min.js',
  'utf8',
);

/** Pages with nothing but a title, the library and a chart. */
export function libraryPages(count: number): string[] {
  return chartsFor(count).map(pageOf);
}

function pageOf(spec: ChartSpec): string {
  // A "</script>" within a label would end the script element early; JavaScript reads the escape
  // as the same character.
  const settings = JSON.stringify(settingsOf(spec)).replaceAll('<', '\\u003c');
  return `<!doctype html><html><head><meta charset="utf-8">
<style>body{margin:16px;font:14px sans-serif}h2{font-size:18px}div{height:220px}</style></head>
<body><h2>${spec.title}</h2><div><canvas></canvas></div>
<script>${library}</script>
<script>new Chart(document.querySelector('canvas'), ${settings});
requestAnimationFrame(() => requestAnimationFrame(() => parent.postMessage('widget-ready', '*')));</script>
</body></html>`;
}

function settingsOf({ kind, data, series, showLegend = false }: ChartSpec) {
  const typeOf = (place: number) => {
    // A combo of three series becomes bar, line, line.
    if (kind === 'combo') return place === 0 ? 'bar' : 'line';
    return kind === 'bar' || kind === 'histogram' ? 'bar' : 'line';
  };
  return {
    type: typeOf(0),
    data: {
      labels: data.map(({ label }) => label),
      datasets: series.map(({ label, field }, place) => ({
        type: typeOf(place),
        label,
        data: data.map(({ values }) => values[field] ?? null),
        fill: kind === 'area',
      })),
    },
    options: {
      animation: false,
      maintainAspectRatio: false,
      plugins: { legend: { display: showLegend } },
    },
  };
}
