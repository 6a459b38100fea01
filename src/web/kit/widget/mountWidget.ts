import { mountChart, type ChartHandle } from '../chart/mountChart';
import { check } from '../core/check';
import { buildCard } from './card';
import { applyLocalRender, removeLocalRenders } from './localRender';
import { validateWidget } from './validateWidget';
import type { WidgetOptions } from './widgetSpec';

export type WidgetHandle = {
  update: (spec: unknown, data: unknown, options?: WidgetOptions) => void;
  destroy: () => void;
};

/** Builds a whole widget card from its description and data. */
export function mountWidget(
  root: unknown,
  firstSpec: unknown,
  firstData: unknown,
  firstOptions?: WidgetOptions,
): WidgetHandle {
  check(root instanceof HTMLElement, 'widget root должен быть HTMLElement');
  let options: WidgetOptions = {};
  let charts: ChartHandle[] = [];
  let isDestroyed = false;

  const clear = () => {
    removeLocalRenders(root);
    for (const chart of charts) chart.destroy();
    charts = [];
    root.replaceChildren();
  };

  const build = (spec: unknown, data: unknown, nextOptions?: WidgetOptions | null) => {
    validateWidget(spec);
    options = nextOptions ?? options;
    clear();
    root.setAttribute('data-pelmora-widget-root', '');
    root.setAttribute('data-pelmora-widget-version', '1');
    const { surface = 'mobile', presentation = 'compact' } = options;
    const shown = { surface, presentation };
    const { items } = surface === 'desktop' ? spec.desktopLayout : spec.mobileLayout;
    const card = buildCard(root.ownerDocument, spec.content, items, data, shown);
    root.append(card.node);
    charts = card.charts.map((chart) => mountChart(chart.root, chart.spec));
    for (const [id, block] of card.blocks) {
      const render = spec.content.blocks.find((one) => one.id === id)?.render;
      if (render) applyLocalRender(block, id, render, data, shown);
    }
  };

  build(firstSpec, firstData, firstOptions);
  return {
    update(spec, data, nextOptions) {
      check(!isDestroyed, 'widget уже уничтожен');
      build(spec, data, nextOptions);
    },
    destroy() {
      if (isDestroyed) return;
      isDestroyed = true;
      clear();
      root.removeAttribute('data-pelmora-widget-root');
    },
  };
}
