import type { MarkdownNode } from './nodes';

/** What stands before an item of a list: its number, counted from the list's first one, or a bullet. */
export function itemMarker(item: MarkdownNode, list: MarkdownNode | undefined): string {
  if (list?.type !== 'ordered_list') return '•';
  return `${Number(list.attributes.start ?? 1) + item.index}${item.markup}`;
}
