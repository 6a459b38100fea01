import { validateSpec } from '../chart/validateSpec';
import type { ChartSpec } from '../core/chartSpec';
import { htmlNode } from '../core/nodes';
import { materializeChart, materializeList } from './bindings';
import { metricNode } from './metric';
import { rankedList } from './rankedList';
import { displayText } from './valueSource';
import type { WidgetBlock } from './widgetSpec';

/** A chart waiting for its root to be attached and have a width. */
export type PendingChart = { root: HTMLElement; spec: ChartSpec };

/** Builds one block; a chart in it joins `charts`. */
export function blockNode(
  document: Document,
  block: WidgetBlock,
  data: unknown,
  charts: PendingChart[],
): HTMLElement {
  const section = htmlNode(document, 'section', {
    class: `pelmora-widget-block pelmora-widget-block-${block.type}`,
    'data-pelmora-block-id': block.id,
    'data-pelmora-component': block.type,
  });
  const heading = (title?: string) => (title ? [htmlNode(document, 'h3', {}, title)] : []);
  switch (block.type) {
    case 'hero': {
      section.append(metricNode(document, block, data, true));
      if (block.comparison) {
        const text = displayText(data, block.comparison);
        const line = block.comparisonLabel ? `${block.comparisonLabel}: ${text}` : text;
        section.append(htmlNode(document, 'div', { class: 'pelmora-widget-comparison' }, line));
      }
      break;
    }
    case 'metric-grid': {
      const grid = htmlNode(document, 'div', {
        class: 'pelmora-widget-metric-grid',
        'data-pelmora-columns': block.columns ?? Math.min(2, block.items.length),
      });
      grid.append(...block.items.map((item) => metricNode(document, item, data, false)));
      section.append(grid);
      break;
    }
    case 'chart': {
      const root = htmlNode(document, 'div', { 'data-pelmora-chart-mount': '' });
      const spec = materializeChart(block.chart, data);
      validateSpec(spec);
      charts.push({ root, spec });
      section.append(root);
      break;
    }
    case 'ranked-list':
      section.append(
        ...heading(block.title),
        rankedList(document, materializeList(block, data), data),
      );
      break;
    case 'insight':
      section.setAttribute('data-pelmora-tone', block.tone ?? 'secondary');
      section.append(...heading(block.title), htmlNode(document, 'p', {}, block.text));
      break;
    default:
      section.setAttribute('role', 'separator');
  }
  return section;
}
