import type { Page } from '@playwright/test';
import { uncovered } from './uncovered.ts';

/** Every button of that name, for counting them or choosing among them. */
export const buttons = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/**
 * The topmost button of that name. Press it with `click`: a test is so quick that its taps on two buttons in one place
 * would count as a double tap on the first.
 */
export const button = (page: Page, name: string | RegExp) => uncovered(buttons(page, name)).last();

export async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await button(page, name).click();
}
