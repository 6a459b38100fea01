import { htmlNode } from '../core/nodes';
import { blockNode, type PendingChart } from './block';
import { valueAt } from './dataPath';
import type { LayoutItem, WidgetContent, WidgetOptions } from './widgetSpec';

export type Card = {
  node: HTMLElement;
  blocks: Map<string, HTMLElement>;
  charts: PendingChart[];
};

/** Builds the card with its blocks placed by the layout, or its empty state when there are no data. */
export function buildCard(
  document: Document,
  content: WidgetContent,
  items: LayoutItem[],
  data: unknown,
  { surface, presentation }: Required<WidgetOptions>,
): Card {
  const { title, description, recipe, theme, hasDataPath, emptyState } = content;
  const node = htmlNode(document, 'article', {
    class: `card pelmora-widget-card pelmora-widget-theme-${theme ?? 'porcelain'}`,
    'data-pelmora-layout-target': surface,
    'data-pelmora-presentation': presentation,
    ...(recipe && { 'data-pelmora-recipe': recipe }),
  });
  const header = htmlNode(document, 'header', { class: 'pelmora-widget-header' });
  header.append(htmlNode(document, 'h2', { class: 'wtitle' }, title));
  if (description) {
    header.append(htmlNode(document, 'p', { class: 'pelmora-widget-description' }, description));
  }
  node.append(header);

  const blocks = new Map<string, HTMLElement>();
  const charts: PendingChart[] = [];
  if (emptyState && hasDataPath && !valueAt(data, hasDataPath)) {
    const empty = htmlNode(document, 'section', {
      class: 'pelmora-widget-empty',
      'data-pelmora-component': 'empty-state',
    });
    empty.append(htmlNode(document, 'strong', {}, emptyState.title));
    if (emptyState.description) empty.append(htmlNode(document, 'p', {}, emptyState.description));
    node.append(empty);
    return { node, blocks, charts };
  }

  const compact = htmlNode(document, 'div', {
    class: 'pelmora-widget-grid pelmora-widget-compact',
  });
  const details = htmlNode(document, 'section', { class: 'widget-details' });
  const inner = htmlNode(document, 'div', {
    class: 'widget-details-inner pelmora-widget-grid pelmora-widget-detail',
  });
  details.append(inner);
  for (const { blockId, area, span } of items) {
    const block = content.blocks.find(({ id }) => id === blockId);
    if (!block) continue;
    const built = blockNode(document, block, data, charts);
    built.style.setProperty('--pelmora-widget-span', String(span ?? 12));
    (area === 'detail' ? inner : compact).append(built);
    blocks.set(blockId, built);
  }
  node.append(compact, details);
  return { node, blocks, charts };
}
