import { ICON_COUNT } from './catalogue/agentIcons';
import { iconsForName } from './catalogue/iconSearch';
import { keywordIcon } from './keywordIcon';
import { defaultLook, type TileLook } from './look';

export type LookSuggestion = { look: TileLook; origin: 'matched' | 'letters'; order: number[] };

/** The look offered for a new dashboard. Unlike `defaultLook`, it also searches the icons' names. */
export function suggestLook(name: string): LookSuggestion {
  const matches = iconsForName(name);
  const byName = keywordIcon(name) < 0 ? matches[0] : undefined;
  const look = {
    ...defaultLook(name),
    ...(byName !== undefined && { icon: byName, letters: null }),
  };
  return {
    look,
    origin: look.letters ? 'letters' : 'matched',
    order: hiveOrder(look.icon, matches),
  };
}

/** The whole catalogue: the selected icon, the preferred ones, then its neighbours by growing distance. */
export function hiveOrder(selected: number, preferred: readonly number[] = []): number[] {
  const order = new Set([selected, ...preferred]);
  for (let distance = 1; distance < ICON_COUNT; distance += 1) {
    if (selected - distance >= 0) order.add(selected - distance);
    if (selected + distance < ICON_COUNT) order.add(selected + distance);
  }
  return [...order];
}
