import type { Page } from '@playwright/test';

/** Whether the browser would ask before it reloads or closes the page, because something in it is unsaved. */
export const asksBeforeReload = (page: Page) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })));
