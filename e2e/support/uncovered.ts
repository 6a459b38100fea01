import type { Locator, Page } from '@playwright/test';

/**
 * Leaves out what a screen on top covers: it stays mounted, and an action that has found it waits until it is
 * uncovered, not for its namesake on the screen that is still opening.
 */
export const uncovered = (controls: Locator) =>
  controls.locator('xpath=self::*[not(ancestor::*[@inert])]');

/** The topmost text field. */
export const field = (page: Page) => uncovered(page.getByRole('textbox')).last();
