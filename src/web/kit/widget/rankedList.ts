/*
 * Builds an ordered list element with one entry for each item: its label and secondary text, then
 * a value and a progress bar where the item has sources for them. Both sources are resolved
 * against the same widget data.
 */
import { htmlNode } from '../core/nodes';
import { clamp, number } from '../core/values';
import { displayText, rawValue } from './valueSource';
import type { RankedListItem } from './widgetSpec';

export function rankedList(
  document: Document,
  items: RankedListItem[],
  data: unknown,
): HTMLOListElement {
  const list = htmlNode(document, 'ol', { class: 'pelmora-widget-ranked-list' });
  for (const { label, secondary, value, progress } of items) {
    const copy = htmlNode(document, 'div', { class: 'pelmora-widget-list-copy' });
    copy.append(htmlNode(document, 'strong', {}, label));
    if (secondary) copy.append(htmlNode(document, 'small', {}, secondary));
    const item = htmlNode(document, 'li');
    item.append(copy);
    // This tests the source object, not what it resolves to, so `{ value: 0 }` still gets its
    // figure.
    if (value) {
      const text = displayText(data, value);
      item.append(htmlNode(document, 'strong', { class: 'pelmora-widget-list-value' }, text));
    }
    if (progress) {
      const fill = htmlNode(document, 'div', { class: 'pelmora-widget-progress-fill' });
      // A progress that comes out null or undefined gives an empty bar, and one of 130 stops at
      // 100%.
      fill.style.width = `${clamp(number(rawValue(data, progress)) ?? 0, 0, 100)}%`;
      const track = htmlNode(document, 'div', { class: 'pelmora-widget-progress' });
      track.append(fill);
      item.append(track);
    }
    list.append(item);
  }
  return list;
}
