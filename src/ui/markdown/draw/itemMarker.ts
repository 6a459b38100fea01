import type { MarkdownNode } from './nodes';

/** A list item's marker: its number, counted from the list's start, or a bullet. */
export function itemMarker(item: MarkdownNode, list: MarkdownNode | undefined): string {
  if (list?.type !== 'ordered_list') return '•';
  return `${Number(list.attributes.start ?? 1) + item.index}${item.markup}`;
}
