/*
 * View props that keep touches off a view and hide its whole subtree from screen readers.
 */
import type { HiddenFromAll } from './hiddenFromAll.types';

export const hiddenFromAll: HiddenFromAll = {
  pointerEvents: 'none',
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
};
