import type { Locator, Page } from '@playwright/test';
import type { Control } from '../../service/control.ts';
import { designChoices } from '../../service/groups/dashboards/designChoices.ts';
import { expect } from './client.ts';
import { fingerOn } from './touch.ts';

/** Holds `target` until `item` shows: on a busy machine a timed press can end as a tap. */
export async function holdFor(target: Locator, item: Locator) {
  // Waits until the target stops sliding.
  await target.hover({ position: { x: 24, y: 24 } });
  const finger = await fingerOn(target);
  await expect(item).toBeVisible();
  await finger.lift();
}

/** Picks an item from the long-press menu of a row in the support team's picker. */
export async function pickFromMenu(page: Page, rowTestId: string, itemId: string) {
  const item = page.getByTestId(`hold-menu-${itemId}`);
  await holdFor(page.getByTestId(rowTestId), item);
  await item.click();
}

/** Makes the first widget of the first dashboard wait for a design to be chosen. */
export function offerDesigns(control: Control, kind: 'create' | 'edit' = 'create') {
  const [widget] = control.world.organisations[0]?.dashboards[0]?.widgets ?? [];
  if (widget) control.stateOf(designChoices).offer(widget, kind);
}
