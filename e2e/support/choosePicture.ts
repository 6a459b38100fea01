import type { Page } from '@playwright/test';

/** Much wider than high. */
const PICTURE = 'assets/report-theme-previews/landscape-poster-01.jpg';

/** Gives a picture to the file chooser that `open` brings up. */
export async function choosePicture(page: Page, open: () => Promise<void>) {
  const chooser = page.waitForEvent('filechooser');
  await open();
  await (await chooser).setFiles(PICTURE);
}
